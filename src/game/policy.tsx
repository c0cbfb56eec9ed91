import { hideOverlay, showOverlay } from '../page/overlay';
import { Button, Panel, Segments } from '../page/parts';
import './consent.css';

/** The pages lie beside the game in `public/`. Whoever changes what the game keeps or sends changes them too. */
const PAGES = [
  ['privacy', '隐私政策'],
  ['sdk', '第三方 SDK'],
] as const;

/** Shows what the game keeps and sends, and whose software the phone app carries. */
export function openPolicy(page: (typeof PAGES)[number][0] = 'privacy'): void {
  const view = () => (
    <Panel
      title="隐私政策"
      foot={
        <Button wide onClick={closePolicy}>
          关闭
        </Button>
      }
    >
      <Segments options={PAGES} value={page} onPick={openPolicy} />
      <iframe key={page} class="policy" src={`${page}.html`} title="隐私政策" sandbox="" />
    </Panel>
  );
  showOverlay('policyOverlay', view, closePolicy);
}

export const closePolicy = (): void => hideOverlay('policyOverlay');
