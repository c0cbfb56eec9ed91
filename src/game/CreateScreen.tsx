import { shortStorage } from '../host/storage';
import { Button, ButtonRow, Picture } from '../page/parts';
import { BACKGROUNDS } from '../people/origins.table';
import './create.css';

const SELECTABLE_ORIGINS = Object.entries(BACKGROUNDS).filter(([, { card }]) => card);

/** The origin that is chosen when the page opens. */
export const FIRST_ORIGIN = SELECTABLE_ORIGINS[0]?.[0] ?? 'xiagang';

interface Props {
  /** The chosen origin. */
  bg: string;
  onPick: (bg: string) => void;
  onStart: () => void;
  onBack: () => void;
}

/** The creation page, a trading licence with the player's name, the shop's name and the origin. */
export const CreateScreen = ({ bg, onPick, onStart, onBack }: Props) => (
  <div class="licence">
    <h1>开张立号</h1>
    <p class="lead">留下名号字号，择一处出身，便可入市。</p>
    <NameField id="startName" label="你的名号" example="如：陈三金 / 默认" />
    <NameField id="startShop" label="店铺字号" example="如：聚宝斋 / 默认" />
    <h2>出身背景（影响开局与特长）</h2>
    <div class="origins">
      {SELECTABLE_ORIGINS.map(([key, { name, card, badge, picture }]) => (
        <label key={key} class={`bg-opt${key === bg ? ' sel' : ''}${picture ? ' pictured' : ''}`}>
          <input type="radio" name="bg" value={key} checked={key === bg} onChange={() => onPick(key)} />
          {picture && <Picture src={picture} icon="shop" />}
          <span class="phrases">
            <strong>
              {name}
              {badge && <em>{badge}</em>}
            </strong>
            {card}
          </span>
        </label>
      ))}
    </div>
    <ButtonRow>
      <Button id="btnCreateStart" kind="primary" big onClick={onStart}>
        开张大吉 · 开始游戏
      </Button>
      <Button id="btnBackTitle" onClick={onBack}>
        返回
      </Button>
    </ButtonRow>
  </div>
);

/** Text field that keeps its value in sessionStorage: after a network error the page may have to be reloaded. */
const NameField = ({ id, label, example }: { id: string; label: string; example: string }) => (
  <label class="name-field">
    <b>{label}</b>
    <input
      id={id}
      maxLength={8}
      placeholder={example}
      autocomplete="off"
      defaultValue={shortStorage.read(id) ?? ''}
      onInput={({ currentTarget }) => shortStorage.write(id, currentTarget.value)}
    />
  </label>
);
