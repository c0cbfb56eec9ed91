import type { ComponentChildren } from 'preact';
import { $, draw } from '../../page/draw';
import { Button, Panel } from '../../page/parts';
import './slots.css';

const ID = 'kxSlotDialog';

/** Shows the one dialog about saves, in place of any that is open. */
export function dialogShell(
  title: string,
  sub: string,
  body: ComponentChildren,
  showCancel: boolean = true,
): void {
  closeDialog();
  const veil = document.createElement('div');
  veil.id = ID;
  veil.className = 'veil show';
  document.body.append(veil);
  draw(
    ID,
    <Panel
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
    </Panel>,
  );
}

export const closeDialog = (): void => $(ID)?.remove();
