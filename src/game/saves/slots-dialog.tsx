import type { ComponentChildren } from 'preact';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Panel } from '../../page/parts';
import './slots.css';

/** Shows the dialog about saves; a page that is already open is replaced. */
export function dialogShell(
  title: string,
  sub: string,
  body: ComponentChildren,
  showCancel: boolean = true,
): void {
  const page = () => (
    // The key remounts the panel for another page, so that it starts scrolled to its top.
    <Panel
      key={title}
      title={title}
      onClose={closeDialog}
      foot={
        showCancel && (
          <Button wide onClick={closeDialog}>
            取消
          </Button>
        )
      }
    >
      <p class="slots-sub phrases">
        <span>角色档案</span>
        {sub}
      </p>
      {body}
    </Panel>
  );
  showOverlay('kxSlotDialog', page, closeDialog);
}

export const closeDialog = (): void => hideOverlay('kxSlotDialog');
