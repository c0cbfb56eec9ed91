import { draw } from '../page/draw';
import { hideOverlay, showOverlay } from '../page/overlay';
import { Button, Panel, Segments } from '../page/parts';
import { PARTNERS, POLICY, type PolicyPart } from './policy.table';
import './consent.css';

type Page = 'policy' | 'sdk';

const PAGES = [
  ['policy', '隐私政策'],
  ['sdk', '第三方 SDK'],
] as const;

/** Shows what the game keeps and sends, and whose software the phone app carries. */
export function openPolicy(page: Page = 'policy'): void {
  draw(
    'policyOverlay',
    <Panel
      title="隐私政策"
      foot={
        <Button wide onClick={closePolicy}>
          关闭
        </Button>
      }
    >
      <Segments options={PAGES} value={page} onPick={openPolicy} />
      <div class="policy" key={page}>
        {(page === 'sdk' ? PARTNERS : POLICY).map((part) => (
          <Part key={part.title} {...part} />
        ))}
      </div>
    </Panel>,
  );
  showOverlay('policyOverlay');
}

export const closePolicy = (): void => hideOverlay('policyOverlay');

const Part = ({ title, lines }: PolicyPart) => (
  <section>
    <h3>{title}</h3>
    {lines.map((line) => (
      <p key={line}>{line}</p>
    ))}
  </section>
);
