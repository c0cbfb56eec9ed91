import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { softLabel } from '../items/condition';
import { draw } from '../page/draw';
import { hideOverlay, showOverlay } from '../page/overlay';
import { Button, ButtonRow, Card, Chips, Facts, Photo } from '../page/parts';
import { SFX } from '../page/sounds/sfx';
import { CONTACTS, type Contact } from '../people/contacts.table';
import { changed } from '../record/changed';
import { game } from '../record/state';
import { befriend, befriendCost, toggleBatchSun } from './befriend';
import { contactPortrait } from './contact-portrait';
import { CONTACT_GROUPS, type ContactGroup, contactGroup } from './friendship.table';
import { MASTER_APPRAISER_ID } from './master';
import { doShenReport, shenCooldown, shenIntelLine } from './reporter';
import './contacts.css';

const REPORTER = 'shen';

/** The selected tab. */
const selectedGroup = (): ContactGroup =>
  CONTACT_GROUPS.find(([group]) => group === game().contactFilter)?.[0] ?? 'appr_paper';

/** Selects another tab. */
function setContactFilter(group: ContactGroup): void {
  game().contactFilter = group;
  changed();
}

/** Draws the contacts of the selected tab. */
export function renderContacts(): void {
  const group = selectedGroup();
  draw(
    'contactsBody',
    <>
      <div class="contact-tabs">
        <Chips options={CONTACT_GROUPS} value={group} onPick={setContactFilter} />
      </div>
      <p class="screen-note">送礼结交，解锁专属掌眼方式与出货渠道；交情越深好处越多。</p>
      <div class="contacts">
        {Object.entries(CONTACTS).map(
          ([id, contact]) =>
            contactGroup(contact) === group && <ContactCard key={id} id={id} contact={contact} />,
        )}
      </div>
    </>,
  );
}

function ContactCard({ id, contact }: { id: string; contact: Contact }) {
  const { name, icon, title, desc, maxFriend, sellBonus, sellMul } = contact;
  const level = game().contacts[id]?.friend || 0;
  const closest = level >= maxFriend;
  const face = contactPortrait(id);
  const role = `📌 ${roleOf(contact)}`;
  const news = id === REPORTER && shenIntelLine();
  return (
    <Card
      picture={
        <button type="button" class="contact-face" aria-label={name} onClick={() => zoomAvatar(face, name)}>
          <Photo src={face} name={name} />
        </button>
      }
      title={`${icon} ${name}`}
    >
      <p class="contact-title">
        {title}
        {level > 0 && (
          <b class="good">
            🤝 已结交 {level}/{maxFriend}
            {closest && ' · 情同手足'}
          </b>
        )}
      </p>
      <p>
        {desc}
        {sellBonus && `（卖价+${fmtPercent(sellBonus)}）`}
        {sellMul && `（外销×${sellMul}）`}
      </p>
      <p class="contact-role">
        {contact.appr && level > 0 ? <Facts first={role} second={`掌眼签 +${2 * level}%（交情）`} /> : role}
      </p>
      {news && <p class="contact-news">{news}</p>}
      <ButtonRow>
        {closest ? (
          <span class="pennant">情同手足</span>
        ) : (
          <Button
            kind={level ? 'paper' : 'brass'}
            dear={befriendCost(contact, level) > game().cash}
            onClick={() => befriend(id)}
          >
            {level ? '加深交情' : '结交'} {fmtMoney(befriendCost(contact, level))}
          </Button>
        )}
        {id === REPORTER && level > 0 && <ReportButton />}
        {id === MASTER_APPRAISER_ID && level > 0 && <BatchSwitch />}
      </ButtonRow>
    </Card>
  );
}

/** A contact's role, in a few words. */
function roleOf({ appr, ...role }: Contact): string {
  if (appr?.dim === '年代') return '八维全鉴·断真伪（通用）';
  if (appr) return `只掌「${appr.cat}」的${softLabel(appr)}`;
  return (
    (role.sellBonus && '拍卖出货渠道') ||
    (role.sellMul && '香港外销渠道') ||
    (role.blackSafe && '黑市渠道') ||
    (role.repGain && '媒体·报道/行情') ||
    (role.showPass && '鉴宝栏目渠道') ||
    '通用人脉'
  );
}

function ReportButton() {
  const weeks = shenCooldown();
  return (
    <Button disabled={weeks > 0} title={weeks ? '报纸刚发过' : undefined} onClick={doShenReport}>
      📰 发报道{weeks > 0 && `（${weeks}周）`}
    </Button>
  );
}

/** Toggles whether batch appraisals in the warehouse include the master appraiser. */
const BatchSwitch = () =>
  game().batchSun === false ? (
    <Button
      title="当前：仓库「一键评估」跳过孙掌眼，每周次数留给你手动掌眼用 —— 点一下可开启"
      onClick={toggleBatchSun}
    >
      <span class="dim">☐ 免孙掌眼</span>
    </Button>
  ) : (
    <Button
      title="当前：仓库「一键评估」会带上孙掌眼（八维全鉴，照常消耗每周次数）—— 点一下可关掉"
      onClick={toggleBatchSun}
    >
      ☑ 含孙掌眼
    </Button>
  );

/** Shows a portrait as large as the screen allows; a tap anywhere closes it. */
export function zoomAvatar(src: string, name: string): void {
  showOverlay(
    'avatarZoom',
    () => (
      <button type="button" class="avatar-large" onClick={closeAvatarZoom}>
        <Photo src={src} name={name} large />
        <b>{name}</b>
      </button>
    ),
    closeAvatarZoom,
  );
}

export function closeAvatarZoom(): void {
  hideOverlay('avatarZoom');
  SFX.close();
}
