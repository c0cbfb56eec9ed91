import { attempt } from '../../core/attempt';
import { chance, clamp } from '../../core/chance';
import { itemBusyElsewhere, itemUseRefusal } from '../../items/busy';
import { isRareItem } from '../../items/catalogue/exclusive';
import type { Item } from '../../items/item';
import { addRep } from '../../items/price/reputation';
import { rareConfirmText } from '../../items/rare-confirm';
import { findInWarehouse } from '../../items/stock';
import { appConfirm } from '../../page/confirm';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { lineNoRepeat } from '../../record/no-repeat';
import { progressChecks } from '../../record/progress';
import { game, perGame } from '../../record/state';
import type { ShowTier } from '../show.table';
import { Episode, type Scene } from './ShowEpisode';
import {
  applyShowOutcome,
  canAppearOnShow,
  correctVerdict,
  expertVerdict,
  pickShowTier,
  pickTwists,
  type ShowVerdict,
  showBanned,
  showCooldown,
  verdictLabel,
} from './show';
import { SHOW_AUDIENCE, SHOW_HOST_LINES } from './show-words.table';

/** The minimum level to argue with an expert about an item whose authenticity the player doesn't know. */
const MIN_ARGUE_LEVEL = 6;

interface Appearance {
  it: Item;
  tier: ShowTier;
  res: ShowVerdict;
  scene: Scene;
}

/** An appearance in which the player can still argue. Nothing of it is booked yet, and it is never saved. */
const waiting = perGame((): { pendingShow: Appearance | null } => ({ pendingShow: null }));

function refusal(item: Item): string | undefined {
  const locked = itemUseRefusal(item, '上鉴宝节目', { tour: false, busy: '' });
  if (locked) return locked;
  if (!canAppearOnShow(item)) return '已鉴定的物件不能参加鉴宝节目，请换一件未鉴定的藏品';
  if (showBanned()) return `你被节目封杀中，${showBanned()} 周后解禁`;
  return showCooldown() ? `本月已上过节目，${showCooldown()} 周后再来` : undefined;
}

/** Takes an item of the warehouse onto a programme; asks for confirmation if the item is rare. */
export function openShow(id: string, key: string): void {
  const item = findInWarehouse(id);
  if (!item) return;
  const refused = refusal(item);
  if (refused) toast(refused);
  else if (itemBusyElsewhere(id, true)) return;
  else if (isRareItem(item)) {
    const question = '上了台，判真当场收走，判假当场敲碎。确定要带它上去吗？';
    appConfirm(rareConfirmText(item, '出手', question), () => appear(id, key));
  } else appear(id, key);
}

function appear(id: string, key: string): void {
  const it = findInWarehouse(id);
  // Things may have changed while the confirmation was open.
  if (!it || refusal(it)) return;
  const tier = pickShowTier(key);
  const res = expertVerdict(it, tier);
  const scene: Scene = {
    item: it,
    tier,
    verdict: res,
    host: lineNoRepeat(SHOW_HOST_LINES, 'show_host', 4) ?? '',
    audience: lineNoRepeat(SHOW_AUDIENCE, 'show_aud', 4) ?? '',
    twists: pickTwists(it, res, tier),
  };
  const appearance = { it, tier, res, scene };
  waiting.pendingShow = appearance;
  SFX.reveal();
  if (res.misjudge && (game().level >= MIN_ARGUE_LEVEL || it.known)) {
    play(scene, { onAccept: () => accept(appearance), onArgue: () => argue(appearance) });
  } else accept(appearance);
}

function play(scene: Scene, ways: { onAccept?: () => void; onArgue?: () => void; onEnd?: () => void }): void {
  showOverlay('eventOverlay', () => (
    <div id="eventBody">
      <Episode scene={scene} {...ways} />
    </div>
  ));
}

/** Accepts the expert's verdict. */
const accept = (appearance: Appearance): void => conclude(appearance, appearance.res);

/** Argues with the expert: the verdict is overturned, or the player loses reputation. */
function argue(appearance: Appearance): void {
  const { it, res } = appearance;
  const record = game();
  if (chance(clamp(0.35 + 0.05 * record.level, 0.35, 0.85))) {
    const truth = correctVerdict(it, res);
    const won = `你引经据典、当场驳倒专家！结论反转——${verdictLabel(truth.v)}。`;
    conclude(appearance, truth, won, () => record.stats.showFlip++);
  } else conclude(appearance, res, '你力争翻盘，却没能说服专家，反惹众怒。', () => addRep(record, -1));
}

/** Books the appearance, once, and shows the outcome. If the booking fails, the episode ends. */
function conclude(appearance: Appearance, verdict: ShowVerdict, before = '', also = (): void => {}): void {
  if (waiting.pendingShow !== appearance) return;
  waiting.pendingShow = null;
  const { it, tier, scene } = appearance;
  const booked = attempt('鉴宝节目', () => {
    applyShowOutcome(it, tier, verdict);
    also();
    return true;
  });
  settled();
  if (booked) {
    const turned = verdict !== appearance.res;
    play({ ...scene, verdict, turned, story: before + game().showNarr }, { onEnd: finishShow });
    return;
  }
  finishShow();
  toast('节目出了岔子，提前收场');
}

/** Closes the episode. */
export function finishShow(): void {
  hideOverlay('eventOverlay');
  settled();
  progressChecks('story');
  progressChecks();
}
