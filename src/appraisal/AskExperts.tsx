import { fmtMoney } from '../core/money';
import { softLabel } from '../items/condition';
import type { Item } from '../items/item';
import { Button } from '../page/parts';
import { CONTACTS } from '../people/contacts.table';
import { appraiseContact, befriendedExperts, endorseItem, judges, tagOf } from './experts';
import type { AppraisalSession } from './fields';
import { appraiseInstitution, institutionFee } from './institution';
import {
  appraiseSun,
  MASTER_APPRAISER_ID,
  masterAppraiserReadingsLeft,
  masterAppraiserVerdictOf,
  masterAppraiserWeeklyLimit,
} from './master';

/** Buttons for the befriended experts who can judge an item that is already appraised. */
export function Experts({ session }: { session: AppraisalSession }) {
  const { item, clueUsed, soft, endorsed } = session;
  const experts = befriendedExperts().filter((expert) => judges(expert, item.type.cat || item.cat));
  return (
    <section class="experts">
      <h4>🤝 人脉评估（已结交行家）</h4>
      {!experts.length && !masterAppraiserWeeklyLimit() && <p>尚未结交相关行家，可去人脉结识。</p>}
      <div class="chips">
        {experts.map((expert) => {
          const { id, icon, name, appr } = expert;
          const asked = clueUsed[`c_${id}`] || tagOf(item, id);
          return [
            <button
              type="button"
              key={id}
              class={asked ? 'chip asked' : 'chip'}
              title={`${name}·看${softLabel(appr)}`}
              onClick={() => appraiseContact(id)}
            >
              {icon} {name}
            </button>,
            soft?.[appr.soft ?? '']?.real && !endorsed && (
              <button
                type="button"
                key={`${id} endorses`}
                class="chip endorse"
                title={`请${name}题跋背书，出货溢价+15%`}
                onClick={() => endorseItem(id)}
              >
                🖌 题跋
              </button>
            ),
          ];
        })}
        {masterAppraiserWeeklyLimit() > 0 && <MasterAppraiserButton session={session} />}
      </div>
    </section>
  );
}

const uses = (more = ''): string =>
  masterAppraiserReadingsLeft() ? `（本周剩 ${masterAppraiserReadingsLeft()} 次${more}）` : '（本周已用尽）';

/** The master appraiser's button, for an item that is already appraised. */
function MasterAppraiserButton({ session: { item, clueUsed } }: { session: AppraisalSession }) {
  const { name, icon } = CONTACTS[MASTER_APPRAISER_ID] ?? {};
  const asked = !!clueUsed[`c_${MASTER_APPRAISER_ID}`] || !!masterAppraiserVerdictOf(item);
  return (
    <button
      type="button"
      class="chip"
      disabled={asked || !masterAppraiserReadingsLeft()}
      title={`${name}·八维全鉴·百分百${asked ? '（这件已掌过眼）' : ''}`}
      onClick={() => appraiseContact(MASTER_APPRAISER_ID)}
    >
      {icon} {name}
      {asked ? '（已掌眼）' : uses()}
    </button>
  );
}

/** The two appraisals that are always correct, for an item that isn't appraised yet. */
export const FullAppraisalButtons = ({ item }: { item: Item }) => (
  <section class="experts">
    <h4>🏛 机构鉴定（按收购价 10% 收费）</h4>
    <Button kind="brass" wide onClick={appraiseInstitution}>
      🏛 送机构鉴定（{fmtMoney(institutionFee(item))}）
    </Button>
    {masterAppraiserWeeklyLimit() ? (
      <Button wide disabled={!masterAppraiserReadingsLeft()} onClick={appraiseSun}>
        🧐 请孙掌眼鉴定{uses('·免费·八维全鉴')}
      </Button>
    ) : (
      <p>🧐 断年代专家「孙掌眼」：未结交 · 可在人脉结识</p>
    )}
  </section>
);
