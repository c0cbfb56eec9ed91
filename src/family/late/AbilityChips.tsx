import type { ComponentChildren } from 'preact';
import type { ShopMgrAbility } from '../../people/managers.table';
import { mgrCapOf } from '../decision';
import { capText } from './manager-orders';

/** A manager's price limit and skills. */
export const AbilityChips = ({ ab, children }: { ab: ShopMgrAbility; children?: ComponentChildren }) => (
  <p class="mgr-can">
    <span>
      权限 <b>{capText(mgrCapOf(ab))}</b>
    </span>
    <span>
      眼力 <b>{Math.round(ab.eye * 100)}%</b>
    </span>
    <span>
      砍价 <b>{Math.round(ab.haggle * 100)}%</b>
    </span>
    {children}
  </p>
);
