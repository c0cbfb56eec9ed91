import { hideOverlay, showOverlay } from '../page/overlay';
import { Button, Panel, Segments } from '../page/parts';
import './consent.css';

/** These pages are in `public/`. They must be updated when the game stores or sends other data than before. */
const PAGES = [
  ['privacy', '隐私政策'],
  ['sdk', '第三方 SDK'],
] as const;

/** Shows the privacy policy, or the list of third-party SDKs in the phone app. */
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
