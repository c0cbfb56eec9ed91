import { Button } from '../page/parts';
import { apprServices } from './appr-services';
import type { AppraisalSession } from './fields';
import { MASTER_APPRAISER_ID } from './master';

/** Buttons for the seller at the counter. Bargaining is only available once the item is judged. */
export function CounterActions({ session: { item, selfVerdict, clueUsed } }: { session: AppraisalSession }) {
  const { openNegoModal, openShopMgrPanel, rejectCustomer } = apprServices;
  const judged = selfVerdict || clueUsed[`c_${MASTER_APPRAISER_ID}`];
  return (
    <div class="counter-actions" data-about={item.id}>
      {judged && openNegoModal && (
        <Button kind="primary" big icon="talk" onClick={openNegoModal}>
          议价
        </Button>
      )}
      {openShopMgrPanel && (
        <Button title="请好感满 100 的伴侣替你看店" onClick={openShopMgrPanel}>
          看店
        </Button>
      )}
      {rejectCustomer && (
        <Button title="不鉴定，直接送客" onClick={rejectCustomer}>
          送客
        </Button>
      )}
    </div>
  );
}
