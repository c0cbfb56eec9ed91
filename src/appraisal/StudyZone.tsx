import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { forgeFloorMul } from '../items/price/caps';
import { REP_MAX } from '../items/price/standing';
import { Button, InTurn, Meter } from '../page/parts';
import { ZoneCard } from '../page/ZoneCard';
import { game } from '../record/state';
import { forgeSuccessRate } from './forging';
import { clueReliability } from './skill';
import { apprStudyCost, forgeStudyCost, SKILL_MAX, studyForge, studyLevel } from './study';
import { Checklist, type Skill, studyGate } from './study-gate';

/** The study, where the player buys levels of appraisal and forging. */
export function StudyZone() {
  const { level, forge, rep, cash } = game();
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
        <Button kind="brass" wide dear={level < SKILL_MAX && apprStudyCost() > cash} onClick={studyLevel}>
          {level < SKILL_MAX ? `拜师学艺（${fmtMoney(apprStudyCost())}）` : '已满级'}
        </Button>
        <StudyRequirements skill="appr" level={level} title="📜 下一级进阶门槛" />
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
        <Button kind="brass" wide dear={forge < SKILL_MAX && forgeStudyCost() > cash} onClick={studyForge}>
          {forge < SKILL_MAX ? `深造造假（${fmtMoney(forgeStudyCost())}）` : '已满级'}
        </Button>
        <StudyRequirements skill="forge" level={forge} title="📜 下一级深造门槛" />
      </ZoneCard>
    </InTurn>
  );
}

/** Requirements of the next level; nothing for levels that only cost money. */
function StudyRequirements({ skill, level, title }: { skill: Skill; level: number; title: string }) {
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
