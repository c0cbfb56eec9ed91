import type { ComponentChildren } from 'preact';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Panel } from '../../page/parts';
import './slots.css';

/** Shows the one dialog about saves, in place of any that is open. */
export function dialogShell(
  title: string,
  sub: string,
  body: ComponentChildren,
  showCancel: boolean = true,
): void {
  const page = () => (
    // Another one begins at its top.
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
