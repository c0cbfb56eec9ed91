import { fmtPercent, fmtSigned } from '../core/figures';
import type { ApprTag } from '../items/item';
import { normApprTag } from './tags';

/** What experts and events have said about an item, and the effect of each verdict on its price. */
export function TagPanel({ tags = [] }: { tags?: readonly ApprTag[] }) {
  if (!tags.length) return null;
  return (
    <section class={tags.length > 1 ? 'tag-panel' : 'tag-panel single'}>
      <h4>🏷 鉴定标签（影响售价）</h4>
      {tags.map(normApprTag).map((tag, i) => (
        <p key={i} class={tag.kind}>
          <span>
            {tag.kind === 'good' ? '✅ ' : '⚠ '}
            {tag.name}
            {!tag.isStr && `：${tag.label}`}
          </span>
          {!tag.isStr && <b>{share(tag.mod)}</b>}
        </p>
      ))}
    </section>
  );
}

const share = (mod: number): string => (mod ? fmtSigned(mod, fmtPercent) : '已计入');
