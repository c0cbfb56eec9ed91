import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { forgeFloorMul } from '../items/price/caps';
import { REP_MAX } from '../items/price/standing';
import { Button, InTurn, Meter } from '../page/parts';
import { ZoneCard } from '../page/ZoneCard';
import { game } from '../record/state';
import { forgeSuccessRate } from './forging';
import { clueReliability, selfApprRel } from './skill';
import { apprStudyCost, forgeStudyCost, SKILL_MAX, studyForge, studyLevel } from './study';
import { Checklist, type Skill, studyGate } from './study-gate';

/** The back room, where the shopkeeper learns to see through fakes, and to make them. */
export function StudyZone() {
  const { level, forge, rep } = game();
  return (
    <InTurn first={1}>
      <ZoneCard
        icon="eye"
        title={`鉴定等级：Lv.${level} / ${SKILL_MAX}`}
        tag={`免费线索可靠度 ${fmtPercent(clueReliability())}`}
      >
        <Meter percent={(level / SKILL_MAX) * 100} />
        <p>
          声望：{rep} / {REP_MAX}
        </p>
        <Lesson
          what="眼力"
          level={level}
          share={selfApprRel}
          gain="真假更少看错，估价也更准。"
          cost={(from) => apprStudyCost({ level: from })}
          deed="拜师学艺"
          onStudy={studyLevel}
        />
        <StudyRoad skill="appr" level={level} title="📜 下一级进阶门槛" />
      </ZoneCard>
      <ZoneCard
        icon="hammer"
        title={`造假等级：Lv.${forge} / ${SKILL_MAX}`}
        tag={`造假成功率 ${fmtPercent(forgeSuccessRate())}`}
      >
        <Meter percent={(forge / SKILL_MAX) * 100} />
        <p class="tip">
          后堂里偷偷练就做旧仿制的手艺。对已确假的物件动手，成功→化作伪造品，出货价至少提到「你收它的价 ×{' '}
          {forgeFloorMul().toFixed(2)}」（造假等级越高回本越高，Lv.10 达 3
          倍），并且一定高于它作赝品时的残值、不超过同款真货价的七成；失败→物件毁掉。
        </p>
        <Lesson
          what="仿成的机会"
          level={forge}
          share={forgeSuccessRate}
          gain="失手毁掉的更少。"
          cost={(from) => forgeStudyCost({ forge: from })}
          deed="深造造假"
          onStudy={studyForge}
        />
        <StudyRoad skill="forge" level={forge} title="📜 下一级深造门槛" />
      </ZoneCard>
    </InTurn>
  );
}

interface LessonProps {
  what: string;
  level: number;
  share: (level: number) => number;
  gain: string;
  /** What the lesson costs that follows a level. */
  cost: (from: number) => number;
  deed: string;
  onStudy: () => void;
}

/** The next lesson: what it brings, before it is paid, and what the one after it will cost: some cost many times more. */
function Lesson({ what, level, share, gain, cost, deed, onStudy }: LessonProps) {
  const now = fmtPercent(share(level));
  const more = level < SKILL_MAX;
  return (
    <>
      <p>
        {what} <b>{more ? `${now} → ${fmtPercent(share(level + 1))}` : now}</b>
        {more && `　${gain}`}
        {level + 1 < SKILL_MAX && `再往上学 Lv.${level + 2}，学费 ${fmtMoney(cost(level + 1))}。`}
      </p>
      <Button kind="brass" wide dear={more && cost(level) > game().cash} onClick={onStudy}>
        {more ? `${deed}（${fmtMoney(cost(level))}）` : '已满级'}
      </Button>
    </>
  );
}

/** What the next level asks for, from the level on at which money alone no longer does. */
function StudyRoad({ skill, level, title }: { skill: Skill; level: number; title: string }) {
  const next = level + 1;
  const gate = studyGate(skill, next);
  if (!gate.reqs.length) return null;
  return (
    <div class="study-road">
      <h4>{title}</h4>
      <p>
        <b>
          Lv.{next}　{gate.title}
        </b>
        <span class={gate.ok ? 'good' : 'dim'}>{gate.ok ? '✓ 门槛已达成，备好银子即可' : '下一级门槛'}</span>
      </p>
      <Checklist reqs={gate.reqs} />
    </div>
  );
}
