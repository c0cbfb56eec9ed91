import { itemImg } from '../items/catalogue/picture';
import { dimStateLabel, dimStateTone } from '../items/condition';
import { DIMS, type Dimension } from '../items/dims.table';
import type { Tone } from '../items/item';
import { Button, Icon, Picture, Seal } from '../page/parts';
import { scrollContentEnd } from '../page/scroll';
import { lightImageProps } from '../page/thumb';
import { toast } from '../page/toast';
import type { ApprMode } from './ApprCard';
import type { AppraisalSession } from './fields';
import { MASTER_APPRAISER_ID } from './master';
import { startAppraisal } from './own-eye';
import { appraiseTool } from './read-tool';
import { DIM_LINE, DIM_TOOL_IMG, lineTool, TOOL_LINES } from './tools';

interface Props {
  session: AppraisalSession;
  mode: ApprMode;
}

/** The item's picture in the middle, with the readings of its dimensions on both sides. */
export const DimRing = (props: Props) => (
  <div class="ring">
    <Deck {...props} />
    {DIMS.map((dim) => (
      <Reading key={dim} dim={dim} {...props} />
    ))}
  </div>
);

/** Appraises the item, then scrolls down: a long greeting may push the result off the screen. */
function appraise(): void {
  startAppraisal();
  scrollContentEnd();
}

function Deck({ session, mode }: Props) {
  const { item, selfVerdict, clueUsed } = session;
  const judged = !!selfVerdict || !!clueUsed[`c_${MASTER_APPRAISER_ID}`];
  return (
    <div class="deck">
      <div class="deck-picture">
        <Picture src={itemImg(item)} icon="wh" alt={item.name} />
        {mode === 'whKnown' && (
          <Seal tone={item.authentic ? 'good' : undefined}>{item.authentic ? '真品' : '赝品'}</Seal>
        )}
        {mode === 'shop' && selfVerdict && (
          <Seal tone={selfVerdict.guessReal ? 'good' : undefined}>
            {selfVerdict.guessReal ? '似真' : '似仿'}
          </Seal>
        )}
      </div>
      {mode === 'shop' && (
        <Button kind="brass" disabled={judged} onClick={appraise}>
          {judged ? '已鉴定' : '鉴定'}
        </Button>
      )}
    </div>
  );
}

interface Shown {
  label: string;
  tone?: Tone;
  /** The player's own reading, if it was wrong. */
  once?: { label: string; tone: Tone };
}

/** Label and tone of a dimension. */
function describeDimension({ dims }: AppraisalSession, dim: Dimension, mode: ApprMode): Shown {
  if (mode === 'whUnknown') return { label: '未鉴定' };
  const { seen, playerState, trueState } = dims[dim] ?? {};
  const state = (id: string) => ({ label: dimStateLabel(dim, id), tone: dimStateTone(dim, id) });
  if (mode === 'shop') return seen && playerState ? state(playerState) : { label: '未验' };
  if (!trueState) return { label: '未验' };
  return {
    ...state(trueState),
    once: playerState && playerState !== trueState ? state(playerState) : undefined,
  };
}

/** The tag of one dimension. At the counter, a tap on it reads the dimension with the player's tool. */
function Reading({ session, mode, dim }: Props & { dim: Dimension }) {
  const { label, tone, once } = describeDimension(session, dim, mode);
  const line = DIM_LINE[dim];
  const tool = lineTool(line);
  const locked = !tool && !tone;
  const looks = ['appr-node', tone, locked && 'locked', dim === '年代' && 'era'].filter(Boolean).join(' ');
  const content = (
    <>
      {locked ? <Icon name="lock" /> : tool && <ToolPicture dim={dim} />}
      <small>{dim}</small>
      <strong>{label}</strong>
      {once && <em class={once.tone}>购前判 {once.label}</em>}
    </>
  );
  const hint = tool
    ? mode === 'shop'
      ? `用「${tool.name}」鉴定${dim}`
      : `已拥有「${tool.name}」`
    : tone
      ? '已鉴定·信息已揭示'
      : `需置办「${TOOL_LINES[line]?.tiers[0]?.name}」方可鉴定${dim}`;
  const onTap = locked ? () => toast(hint) : tool && mode === 'shop' && (() => appraiseTool(tool.id));
  return onTap ? (
    <button type="button" class={looks} data-dim={dim} title={hint} onClick={onTap}>
      {content}
    </button>
  ) : (
    <div class={looks} data-dim={dim} title={hint}>
      {content}
    </div>
  );
}

/** The tool's picture, with an icon as fallback while it is loading or if it fails to load. */
const ToolPicture = ({ dim }: { dim: Dimension }) => (
  <>
    <img
      {...lightImageProps(DIM_TOOL_IMG[dim] ?? '')}
      alt=""
      onLoad={(event) => event.currentTarget.classList.add('there')}
    />
    <Icon name={DIM_LINE[dim]} />
  </>
);
