import type { ComponentChildren } from 'preact';
import { consignPanelDark } from '../../channels/back-rooms';
import { NUMBER_WORDS } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { invFull } from '../../items/room';
import { feedbackModal } from '../../page/feedback';
import { showOverlay } from '../../page/overlay';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { changed } from '../../record/changed';
import { game } from '../../record/state';
import type { NightRun } from '../fields';
import { npRenderDepart, restoreNightChoices } from './Depart';
import { Hall } from './Hall';
import { getNightState, type NightEnd, nightDoorRefusal, npTakeSeat, seatRefusal, tonight } from './night';
import { NIGHT_VENUES } from './night.table';
import { seatFee } from './night-car';
import { closeNightPanel, Doors, Gate, goHome, home, NightTitle } from './night-parts';
import './private.css';
import './night.css';

/** Opens the night auction: its terms on the first visit, the current evening, or the preparation for one. */
export function openNightAuction(): void {
  if (!tonight()) {
    const why = nightDoorRefusal();
    if (why) {
      feedbackModal('夺宝夜拍', why);
      return;
    }
    restoreNightChoices();
  }
  home.end = null;
  consignPanelDark(true);
  showOverlay('consignOverlay', () => <div class="lamp-room night">{page(tonight())}</div>);
  SFX.page();
}

function page(run: NightRun | null): ComponentChildren {
  if (home.end) return <Home end={home.end} />;
  if (!getNightState().meta.seen) return <Terms />;
  if (!run) return npRenderDepart();
  if (run.lots.length) return <Hall run={run} />;
  return <Door run={run} />;
}

function readTerms(): void {
  getNightState().meta.seen = true;
  changed();
}

const Terms = () => (
  <>
    <Gate name="夺宝夜拍" />
    <NightTitle>夺宝夜拍</NightTitle>
    <div class="room-paper">
      <h2>今晚你是买主</h2>
      <p>一周一晚，四道门，一道比一道深。每道门收一回座席费，上两件东西。</p>
      <p>门房看车放人。车越好，坐得越靠里，跟你抬价的人也越早松手。</p>
      <p>除了末一场，件件都可能不对。图录上的估价只当它是真的。</p>
      <p>哪道门里都能起身回家。付过头一回座席费，这周就算来过了。</p>
      <Button kind="primary" big wide onClick={readTerms}>
        明白了
      </Button>
    </div>
  </>
);

function enterHall(run: NightRun): void {
  const refusal = seatRefusal(run);
  if (refusal) {
    toast(refusal);
    return;
  }
  if (npTakeSeat(run)) SFX.bell();
}

/** The door of a hall: enter for a fee, or go home. */
function Door({ run }: { run: NightRun }) {
  const { venue, seat, won } = run;
  const hall = NIGHT_VENUES[venue];
  const open = hall && seat > venue;
  return (
    <>
      <Gate name={hall?.name ?? '散场'} />
      <NightTitle>夜拍</NightTitle>
      <Doors seat={seat} at={venue} />
      <div class="room-paper night-note">
        <p>
          {!hall
            ? '四道门都走完了，街上已经空了。'
            : open
              ? hall.desc
              : '门房往你身后看了一眼，没有让开。这道门得开辆更好的车来。'}
        </p>
        <p>
          现金 <b>{fmtMoney(game().cash)}</b>
        </p>
        {open && invFull() && <p class="bad">仓库满了，进去也举不了牌。</p>}
        {won.length > 0 && <p>今晚带走的：{won.join('、')}</p>}
      </div>
      <div class="room-foot night-choice">
        <Button big onClick={() => goHome(run)}>
          回家
        </Button>
        {open && (
          <Button kind="primary" big dear={seatFee(venue) > game().cash} onClick={() => enterHall(run)}>
            <span class="sign">进门</span>
            <small>{fmtMoney(seatFee(venue))}</small>
          </Button>
        )}
      </div>
    </>
  );
}

function Home({ end: { won, spent, comp, affection } }: { end: NightEnd }) {
  return (
    <>
      <Gate name={game().shop} />
      <header class="room-title">
        <h1>到家了</h1>
      </header>
      <div class="room-paper">
        <h2>{won.length ? `带回${NUMBER_WORDS[won.length]}件` : '空着手回来'}</h2>
        {won.map((name) => (
          <p key={name}>「{name}」进了仓库</p>
        ))}
        <p>一晚上花了 {fmtMoney(spent)}。</p>
        {comp && affection > 0 && (
          <p>
            {comp}回来的路上把图录翻了又翻，好感 +{affection}。
          </p>
        )}
        <Button kind="primary" big wide onClick={closeNightPanel}>
          {won.length ? '收好' : '歇了'}
        </Button>
      </div>
    </>
  );
}
