import { Button } from '../../../page/parts';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { canSeeScore } from '../casket/pieces';
import { dismiss, sheet } from '../desk';
import { CardFace, type Page, practicePrefix, ScoreLabel, Themes } from '../parts';
import { askLeave } from './leave';
import { changeTheme, sealCard } from './moves';
import { OwnScore, TraitNotes } from './own-card';
import { ownScore, theme } from './score';
import { TwistBanner } from './twist-banner';
import { twistOf } from './twists';
import './choose.css';

function chooseNote(r: DuelRun): string {
  if (canSeeScore(r)) return '品类专家已随行，评值一目了然。';
  if (r.advisors.includes('expert')) return `${twistOf(r.twist).title}，品类专家也报不出分，只能断档位。`;
  return '未带品类专家，只能凭眼力断档位——点藏品看品相明细。';
}

/** Page on which the player chooses a card for the hand. */
export function renderChoose(r: DuelRun): Page {
  const { name, hint } = theme(r);
  return {
    name: 'choose',
    label: `${practicePrefix(r)}第 ${r.hand + 1} 局`,
    body: (
      <>
        <Themes r={r} />
        <TwistBanner r={r} />
        <section class="sheet d-ask">
          <h2>{name}</h2>
          <p>{hint}</p>
        </section>
        {r.themeSwap > 0 && (
          <div class="d-swap">
            <span>
              {r.intel[0] > 0
                ? `本场还有 1 次改题机会：换掉本局题眼，消耗 1 个验宝窗口（余 ${r.intel[0]} 个）`
                : '改题要消耗验宝窗口，你已经用光了'}
            </span>
            <Button kind="lacquer" disabled={r.intel[0] <= 0} onClick={changeTheme}>
              {r.intel[0] > 0 ? '换本局题眼' : '换题眼'}
            </Button>
          </div>
        )}
        <p class="d-both">
          <span>挑一件暗置 · 对手同时封匣</span>
          <b>余筹 {money(r.bank[0])}</b>
        </p>
        <section class="d-grid d-six">
          {r.player.map((card, place) => (
            <CardFace
              key={card.id}
              card={card}
              used={r.used[0].includes(place)}
              score={<ScoreLabel match={r} score={ownScore(r, card)} />}
              onClick={() => choose(r, place)}
            />
          ))}
        </section>
      </>
    ),
    foot: (
      <>
        <p class="d-state">{chooseNote(r)}出宝后本场不可再用。</p>
        <div class="btn-row">
          <Button kind="lacquer" wide onClick={() => askLeave(r)}>
            暂离 / 提前收官
          </Button>
        </div>
      </>
    ),
  };
}

function choose(r: DuelRun, place: number): void {
  const card = r.player[place];
  if (r.phase !== 'pick' || !card || r.used[0].includes(place)) return;
  sheet(
    card.name,
    <>
      <p>
        {card.cat} · {card.era} · {card.real ? '已鉴真品' : '已鉴赝品'}
      </p>
      <OwnScore r={r} card={card} />
      <TraitNotes card={card} />
      <p>
        {theme(r).hint}
        <br />
        本场只能出一次。{card.real ? '品相真实，是否亮出由你决定。' : '赝品必须骗退对手；摊牌时输给真品。'}
      </p>
    </>,
    <div class="btn-row">
      <Button big onClick={dismiss}>
        再想想
      </Button>
      <Button kind="primary" big onClick={() => sealCard(r, place)}>
        封匣出宝
      </Button>
    </div>,
  );
}
