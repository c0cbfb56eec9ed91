import { Button } from '../../../page/parts';
import { viewChanged } from '../../../record/changed';
import type { Ring, RogueRun, TombLoot } from '../../fields';
import { escortCap, lampMulOf, MAX_CREW, MAX_CURIOS, MAX_PACTS, propCap, rerollLeft } from '../caps';
import { rgModal, rgRender } from '../desk';
import { Choice, LootPicture, TONE } from '../parts';
import { stateOf } from '../record';
import { ringName } from '../rings/bronze';
import { RINGS, TIER, type TierId } from '../rings/rings.table';
import { canUse, rgGearRing, useProp } from '../rings/supplies';
import { PROPS, type SupplyDef } from '../rings/supplies.table';
import { crewOf, curio, itemDef, pactsOf, roomMod, tomb } from '../rows';
import { tombSfx } from '../sound';
import { boxed, rgProtect, safe, sealed } from './protect';
import './pack.css';

const currentExpedition = (): RogueRun | null => stateOf()?.rg ?? null;

const supplyOf = (id: string): SupplyDef | undefined => PROPS.find((row) => row.id === id);

/** Opens the list of supplies. */
export function rgToolsOpen(): void {
  if (!currentExpedition()) return;
  tombSfx('open');
  rgModal(() => {
    const run = currentExpedition() as RogueRun;
    return {
      title: `随身道具 · ${run.props.length}/${propCap(run)}`,
      body: (
        <>
          {run.props.map((id, place) => (
            <Choice
              key={place}
              of={supplyOf(id) ?? { name: id, desc: '' }}
              dim={!canUse(run, id)}
              onPick={() => rgUsePropAt(place)}
            >
              使用
            </Choice>
          ))}
          {!run.props.length && (
            <p class="rg-none">
              <b>行囊中没有消耗品。</b>可在墓道行商处购入灯油、符香与回魂砂。
            </p>
          )}
          <p class="rg-hint">
            灯油：结算后或途中使用。符香：起盘前。回魂砂：盘面落定后。桃木钉：结算后选择一个吉，仅锁定下一室。
          </p>
        </>
      ),
    };
  });
}

/** Uses a supply. If it works on one ring, the player chooses which. */
export function rgUsePropAt(place: number): void {
  const run = currentExpedition();
  const supply = supplyOf(run?.props[place] ?? '');
  if (!run || !supply) return;
  if (!supply.ring) {
    rgUsePropOn(supply.id);
    return;
  }
  rgModal(() => ({
    title: '选择作用的罗盘',
    body: (
      <>
        <p class="rg-hint">{supply.desc}</p>
        {RINGS.map(({ title }, ring) => {
          const shown = run.last?.[ring];
          return (
            <Button key={title} wide onClick={() => rgUsePropOn(supply.id, ring as Ring)}>
              {title}
              {shown && !run.spinning && <b class={TONE[shown.tier]}>　{TIER[shown.tier].name}</b>}
            </Button>
          );
        })}
      </>
    ),
  }));
}

/** Uses a supply on a ring and closes the sheet. If it can't be used, the sheet stays open. */
export function rgUsePropOn(id: string, ring?: Ring): void {
  const carried = currentExpedition()?.props.length ?? 0;
  useProp(id, ring);
  if ((currentExpedition()?.props.length ?? 0) < carried) rgRender();
  else viewChanged();
}

/** Opens the list of crew, curios and pacts. */
export function rgGearOpen(): void {
  if (!currentExpedition()) return;
  tombSfx('open');
  rgModal(() => {
    const run = currentExpedition() as RogueRun;
    return {
      title: '同行与奇物',
      body: (
        <>
          <h3>
            同行 {run.crew.length}/{MAX_CREW}
          </h3>
          {crewOf(run).map(({ id, name, desc }) => (
            <Row key={id} name={name} note={desc} />
          ))}
          <h3>
            奇物 {run.items.length}/{MAX_CURIOS}
          </h3>
          {run.items.map(({ id, chargeLeft, pickRing }, place) => {
            const { name, desc, pickRing: picks } = itemDef(id);
            const left = curio(id)?.charges ? ` · 余 ${chargeLeft ?? 0} 次` : '';
            return (
              <Row key={id} name={name + left} note={desc}>
                {picks && (
                  <Button onClick={() => gearRing(place)}>当前作用于{ringName(pickRing)} · 调整</Button>
                )}
              </Row>
            );
          })}
          <h3>
            遗契 {run.pacts.length}/{MAX_PACTS}
          </h3>
          {pactsOf(run).map(({ id, name, desc }) => (
            <Row key={id} name={name} note={desc} harm />
          ))}
          <p class="rg-hint">
            当前灯火损耗 ×{lampMulOf(run).toFixed(2)}；护匣 {escortCap(run)} 个；免费重转余 {rerollLeft(run)}{' '}
            次。效果只在本局生效。
          </p>
        </>
      ),
    };
  });
}

function gearRing(place: number): void {
  rgGearRing(place);
  viewChanged();
}

const statusOf = ({ relic, escorted, protected: box }: TombLoot): string =>
  relic
    ? '镇墓珍宝 · 自动封送'
    : escorted
      ? '已封送 · 不占护匣'
      : box
        ? '护匣中 · 灯尽仍可带回'
        : '未保护 · 灯尽可能遗落';

/** Opens the bag, where finds can be put into protected boxes. */
export function rgBagOpen(): void {
  if (!currentExpedition()) return;
  tombSfx('open');
  rgModal(() => {
    const run = currentExpedition() as RogueRun;
    const box = (place: number) => () => {
      rgProtect(place);
      viewChanged();
    };
    return {
      title: `行囊 · 护匣 ${boxed(run)}/${escortCap(run)}`,
      body: (
        <>
          <p class="rg-hint">
            灯尽只保住护匣与封送物。护匣自动装入最早出土的古物，起盘前可手动换装；起盘后至结算期间不可调整。
          </p>
          {run.bag.map((loot, place) => (
            <Row key={place} name={loot.name} note={statusOf(loot)} loot={loot} harm={!safe(loot)}>
              {!(sealed(loot) || run.over) && (
                <Button onClick={box(place)}>{loot.protected ? '取出护匣' : '放入护匣'}</Button>
              )}
            </Row>
          ))}
          {!run.bag.length && (
            <p class="rg-none">
              <b>还没有出土古物。</b>先问三盘，寻一线宝气。
            </p>
          )}
        </>
      ),
    };
  });
}

export const rgToggleBag = rgBagOpen;

/** The three signs of a room as words. */
export const Signs = ({ tiers }: { tiers: readonly TierId[] }) => (
  <>
    {tiers.map((tier, place) => (
      <b key={place} class={TONE[tier]}>
        {place ? ' · ' : ''}
        {TIER[tier].name}
      </b>
    ))}
  </>
);

/** Opens the log of the run. */
export function rgMapOpen(): void {
  if (!currentExpedition()) return;
  tombSfx('open');
  rgModal(() => {
    const run = currentExpedition() as RogueRun;
    return {
      title: `探墓手札 · ${tomb(run.tombId).name}`,
      body: (
        <>
          {run.log.map(({ room, mod, key, item, damage, lamp }) => (
            <div key={room} class="rg-note">
              <small>
                第 {room} 室 · {roomMod(mod).name}
              </small>
              <span>
                <Signs tiers={[...key] as TierId[]} />
              </span>
              <p>
                {item}　灯火 −{damage}，余 {lamp}
              </p>
            </div>
          ))}
          {!run.log.length && (
            <p class="rg-none">
              <b>手札还是空白。</b>每次结算都会留下记录。
            </p>
          )}
          <h3>前路节点</h3>
          <p class="rg-hint">
            2/4/6/8 室后择奇物；3/7 室后遇遗契；2/5/8 室后遇行商；4/6/9
            室后有遭遇。商队室额外带来行商。第十室固定镇门。
          </p>
        </>
      ),
    };
  });
}

interface RowProps {
  name: string;
  note: string;
  loot?: TombLoot;
  /** Marks the note as bad for the player. */
  harm?: boolean;
  children?: preact.ComponentChildren;
}

/** A row for something in the pack, or for a find brought home. */
export const Row = ({ name, note, loot, harm, children }: RowProps) => (
  <div class={loot?.relic ? 'rg-row relic' : 'rg-row'}>
    {loot && <LootPicture loot={loot} />}
    <p>
      <b>{name}</b>
      <span class={harm ? 'bad' : undefined}>{note}</span>
    </p>
    {children}
  </div>
);
