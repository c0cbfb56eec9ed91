// Cloud save: a slot's copy in the store platform's cloud. Requests go to the phone app and return at
// once; the answers arrive later through `TapTap.onCloudResult`. One request runs at a time.
import { fmtMoney } from '../../core/money';
import { GAME_TITLE } from '../../core/title';
import { type CloudSaveBridge, cloudSaveBridge } from '../../host/app';
import { Button, ButtonRow, Icon } from '../../page/parts';
import { toast } from '../../page/toast';
import { isRecord } from '../../record/shape';
import { loggedIn, login } from '../../services/login';
import { backToTitle, showContinue } from '../lifecycle';
import { cloudPackSave, cloudUnpackSave } from './cloud-pack';
import { playedHere } from './page-life';
import { messageOf } from './save-warnings';
import { activeSlot, ownerSlot, rawSlot, slotNumber, summaryOf, unwrapSave } from './slots';
import { flushSlotSync, saveRunningGame } from './slots-copy';
import { closeDialog, dialogShell } from './slots-dialog';
import { continueSlot } from './slots-enter';
import { fillSlot } from './slots-switch';

interface CloudEntry {
  name: string;
  summary?: string;
  modified?: number | string;
}

let busy = false;

const cloudToast = (text: string): void => toast(`☁️ ${text}`);

/** Whether cloud saves are available, which only the phone app has; if not, the player is told. */
function available(): boolean {
  if (cloudSaveBridge().cloudUpload) return true;
  cloudToast('云存档仅 APK 版可用');
  return false;
}

function idle(): boolean {
  if (busy) toast('正在操作中，请稍候');
  return !busy;
}

/** Sends a request to the phone app; if that fails, no answer is awaited. */
function send(failure: string, call: (cloud: CloudSaveBridge) => unknown): void {
  busy = true;
  try {
    // Also throws if this version of the app lacks the method.
    call(cloudSaveBridge() as CloudSaveBridge);
  } catch (error) {
    busy = false;
    cloudToast(`${failure}：${messageOf(error)}`);
  }
}

/** Opens the store platform's login if needed; the player then has to repeat the action. */
export function cloudEnsureLogin(cb: (yes: boolean) => void): void {
  const yes = loggedIn();
  if (!yes) {
    toast('请先登录 TapTap，再使用云存档');
    login();
  }
  cb(yes);
}

/** Uploads the active slot to the cloud. */
export function kxCloudUpload(): void {
  if (!available()) return;
  cloudEnsureLogin((yes) => {
    if (!yes) return;
    flushSlotSync();
    const i = activeSlot();
    const raw = rawSlot(i);
    if (!raw) toast('当前档位为空，请先存档再上传');
    else if (idle()) upload(i, raw);
  });
}

async function upload(i: number, raw: string): Promise<void> {
  busy = true;
  const save = summaryOf(raw);
  const line = save ? `${save.player}·第${save.day}周·现金${fmtMoney(save.cash)}` : `${GAME_TITLE}存档`;
  const data = await cloudPackSave(raw);
  send('上传调用失败', (cloud) => cloud.cloudUpload(`slot_${i}`, line, data));
}

/** Lists the cloud saves. */
export function kxCloudDownload(): void {
  if (!available()) return;
  cloudEnsureLogin((yes) => {
    if (yes) kxCloudListRefresh();
  });
}

export function kxCloudListRefresh(): void {
  if (available() && idle()) send('拉取列表失败', (cloud) => cloud.cloudList());
}

function cloudRenderList(list: readonly CloudEntry[]): void {
  if (!list.length) {
    cloudToast('云端暂无存档，先「上传到云端」');
    return;
  }
  dialogShell(
    '云端存档',
    '点击一条下载到对应档位（会覆盖本地该档）· 可删除云端存档',
    list.map((entry) => <CloudCard key={entry.name} {...entry} />),
  );
}

function CloudCard({ name, summary, modified }: CloudEntry) {
  const plain = plainName(name);
  return (
    <div class="slot sheet">
      <button type="button" class="slot-main" onClick={() => kxCloudPick(plain)}>
        <span class="grow">
          <b>{summary || name || '云端存档'}</b>
          <small>{timeOf(modified)}</small>
        </span>
      </button>
      <ButtonRow>
        <Button onClick={() => kxCloudPick(plain)}>下载</Button>
        <Button onClick={() => kxCloudDelete(plain)}>
          <Icon name="bin" size="small" />
          删除
        </Button>
      </ButtonRow>
    </div>
  );
}

const plainName = (name: unknown): string => String(name ?? '').replace(/[^A-Za-z0-9_-]/g, '');

function timeOf(modified: CloudEntry['modified']): string {
  const date = new Date(Number(modified) || modified || Number.NaN);
  return Number.isNaN(date.getTime()) ? '' : date.toLocaleString('zh-CN');
}

/** Downloads a cloud save into the slot that its name gives. */
export function kxCloudPick(name: string): void {
  if (!idle()) return;
  dialogShell('下载存档', '正在从云端拉取，请稍候…', <p class="slots-wait">☁️</p>, false);
  send('下载调用失败', (cloud) => cloud.cloudDownload(name));
  // Sending has failed: there is nothing to wait for.
  if (!busy) closeDialog();
}

/** Asks before a cloud save is deleted. */
export function kxCloudDelete(name: string): void {
  if (!available() || !idle()) return;
  const plain = plainName(name);
  if (!plain) {
    toast('存档名无效');
    return;
  }
  dialogShell(
    '删除云端存档',
    `将删除云端存档「${plain}」，本地档位不受影响。此操作不可恢复。`,
    <ButtonRow>
      <Button onClick={kxCloudListRefresh}>返回列表</Button>
      <Button kind="primary" onClick={() => kxCloudConfirmDelete(plain)}>
        确认删除
      </Button>
    </ButtonRow>,
    false,
  );
}

export function kxCloudConfirmDelete(name: string): void {
  if (idle()) send('删除调用失败', (cloud) => cloud.cloudDelete(name));
}

/** Handles the phone app's answer to the last request. */
export function onCloudResult(type: string, ok: boolean, msg?: string, data?: string, more?: string): void {
  busy = false;
  const reason = msg || '未知错误';
  if (type === 'upload') cloudToast(ok ? msg || '存档已上传到云端' : `上传失败：${reason}`);
  else if (type === 'list') {
    if (ok) listArrived(data);
    else cloudToast(`拉取云端列表失败：${reason}`);
  } else if (type === 'download') {
    const awaited = !!document.querySelector('#kxSlotDialog.show .slots-wait');
    closeDialog();
    if (ok && more) void downloadArrived(data, more, awaited);
    else cloudToast(`下载失败：${reason}`);
  } else if (type === 'delete') {
    cloudToast(ok ? msg || '云端存档已删除' : `删除失败：${reason}`);
    if (ok) setTimeout(kxCloudListRefresh, 400);
  }
}

function listArrived(data?: string): void {
  let list: unknown;
  try {
    list = JSON.parse(data || '[]');
  } catch {
    // Reported below.
  }
  if (list === null) cloudRenderList([]);
  else if (Array.isArray(list) && list.every(isRecord)) cloudRenderList(list as unknown as CloudEntry[]);
  else cloudToast('云端列表解析失败');
}

async function downloadArrived(name: string | undefined, data: string, awaited: boolean): Promise<void> {
  const i = slotNumber(Number.parseInt(String(name).replace('slot_', ''), 10) || activeSlot());
  // The player has closed the dialog and plays on in this slot: don't overwrite it.
  if (!awaited && playedHere() && i === ownerSlot()) {
    cloudToast(`下载已关掉，档位 ${i} 没有覆盖`);
    return;
  }
  const raw = await cloudUnpackSave(data);
  if (raw === null) {
    cloudToast('云端存档解压失败（设备内核过旧，请升级系统 WebView 后重试）');
    return;
  }
  // The download may replace the game being played, which then becomes the slot's backup.
  if (!saveRunningGame()) return;
  try {
    const text = unwrapSave(raw);
    if (!text) throw new Error('云端存档格式异常');
    if (fillSlot(i, text)) backToTitle();
    else showContinue();
  } catch (error) {
    cloudToast(`写入本地存档失败：${messageOf(error)}`);
    return;
  }
  cloudToast(`已下载到档位 ${i}，重新进入游戏生效`);
  dialogShell(
    '下载成功',
    `云端存档已写回档位 ${i}。`,
    <Button kind="primary" wide onClick={() => kxCloudEnterDownloaded(i)}>
      立即进入
    </Button>,
    false,
  );
}

export const kxCloudEnterDownloaded = (i: number): void => continueSlot(i);

/** Registers the callback for the phone app's answers. */
export function startCloud(): void {
  window.TapTap = Object.assign(window.TapTap ?? {}, { onCloudResult }) as Window['TapTap'];
}
