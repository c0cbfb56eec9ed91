import type { ComponentChildren } from 'preact';
import { DIMS, type Dimension } from '../../../items/dims.table';
import { Button, Icon } from '../../../page/parts';
import { run } from '../../record';
import { unreadable } from '../casket/card';
import { notice, played, sheet } from '../desk';
import { sealed } from '../match';
import { Close, clueText, Lines, ScoreBars } from '../parts';
import { portrait } from '../rivals/advisors';
import {
  availableEvidence,
  dimWord,
  type EvidenceMode,
  type Finding,
  specialEvidence,
  takeEvidence,
} from './counsel';
import { canTakeEvidence, isEvidenceForbidden } from './evidence';
import { theme } from './score';
import { type Twist, twistOf } from './twists';
import './evidence-notes.css';

const Ask = ({ who }: { who: string }) => <img src={portrait(who)} alt="" />;

/** Dialog to choose the kind of evidence; each hand allows one. */
export function showEvidence(): void {
  const r = run();
  if (!r || !canTakeEvidence(r)) return;
  const open = availableEvidence(r);
  sheet(
    '亮一分，藏九分',
    <>
      <p>每局第二轮只能选一次。亮证不消耗验宝窗口。</p>
      <div class="d-ways">
        <Button kind="primary" onClick={() => dimsSheet('reveal')}>
          <Icon name="scroll" />
          公开我的一维
        </Button>
        <Button disabled={!open.read} onClick={() => dimsSheet('read')}>
          <Icon name="eye" />
          私验对方一维
        </Button>
        <Button disabled={!open.sun} onClick={() => ask('sun')}>
          <Ask who="sun" />
          孙掌眼全鉴
        </Button>
        <Button disabled={!open.expert} onClick={() => ask('expert')}>
          <Ask who="expert" />
          品类专家
        </Button>
        <Button disabled={!open.archive} onClick={() => ask('archive')}>
          <Ask who="shen" />
          记者查档
        </Button>
        <Button disabled={!open.secret} onClick={() => dimsSheet('secret')}>
          <Ask who="lin" />
          林小姐暗验
        </Button>
      </div>
    </>,
    <Close plain>继续藏锋</Close>,
  );
}

function dimsSheet(mode: EvidenceMode): void {
  const r = run();
  if (!r) return;
  const reveals = mode === 'reveal';
  if (isEvidenceForbidden(r, mode)) {
    notice(
      `${twistOf(r.twist).title}：${reveals ? '本局禁止亮证，只能凭裸判' : '本局验宝窗口被封，只能凭眼力'}`,
    );
    return;
  }
  const mine = sealed(r, 0);
  sheet(
    reveals ? '挑一条真实证据' : '选择要看的维度',
    <>
      <p>
        {reveals
          ? '对手会看到你选中的真实品相。'
          : '结果只给你看；整场有三个基础验宝窗口，惊变和词条可临时增加。'}
      </p>
      <div class="d-eight">
        {DIMS.map((dim) => (
          <Button key={dim} onClick={() => doEvidence(mode, dim)}>
            {dim}
            <small>
              {!reveals
                ? '查看'
                : unreadable(mine, dim)
                  ? '存疑'
                  : dimWord(dim, mine.ids[dim], mine.tones[dim])}
            </small>
          </Button>
        ))}
      </div>
    </>,
    <Button big wide onClick={showEvidence}>
      返回
    </Button>,
  );
}

const TONE_HINT: Readonly<Record<string, string>> = {
  good: '这一维无懈可击，别在这上面做文章。',
  mid: '中规中矩，算不上破绽也算不上亮点。',
  bad: '这一维有瑕疵——可以咬住这点压他。',
};

const TITLES = { reveal: '亮证', read: '验宝', secret: '林小姐暗验' };

function doEvidence(mode: EvidenceMode, dim: Dimension): void {
  const r = run();
  const found = r && takeEvidence(r, mode, dim);
  if (!found) return;
  played();
  const left = r.intel[0];
  board(
    `${TITLES[mode]} · ${dim}`,
    <>
      <DimensionResult dim={dim} {...found} />
      <p>{mode === 'reveal' ? '你把自己的这一维亮给了对席，他会据此重新掂量你。' : TONE_HINT[found.tone]}</p>
    </>,
    {
      reveal: `亮证不消耗验宝窗口 · 余下 ${left} 个`,
      read: `余下验宝窗口 ${left} 个`,
      secret: '林小姐暗中查看，对席不知情',
    }[mode],
  );
}

const DimensionResult = ({ dim, word, tone }: { dim: string; word: string; tone: string }) => (
  <p class={`d-hero ${tone}`}>
    {dim}
    <b>{word}</b>
  </p>
);

function board(title: string, body: ComponentChildren, foot: string): void {
  sheet(
    title,
    <>
      {body}
      <p class="d-fine">{foot}</p>
    </>,
    <Close plain />,
  );
}

function ask(kind: 'sun' | 'expert' | 'archive'): void {
  const r = run();
  const finding = r && specialEvidence(r, kind);
  if (!finding) return;
  if (finding.kind === 'notice') {
    notice(finding.text);
    return;
  }
  played();
  tell(finding, r.twist);
}

function tell(finding: Exclude<Finding, { kind: 'notice' }>, twist: Twist): void {
  if (finding.kind === 'sun') {
    const { name, real, full, doubtful } = finding;
    const { lowWins, hisPoints } = twistOf(twist);
    board(
      '孙掌眼全鉴 · 一眼到底',
      <>
        <p class={`d-hero ${real ? 'good' : 'bad'}`}>
          {name}
          <b>{real ? '真品' : '赝品'}</b>
        </p>
        <ScoreBars score={full} />
        <p class="d-both">
          <span>本题眼评值</span>
          <b>{full.total}分</b>
        </p>
      </>,
      `${lowWins ? '本局分低者胜；' : '本局分高者胜；'}真品仍压赝品，同分比较估值。${
        hisPoints ? `对席结算另加 ${hisPoints} 分。` : ''
      }${doubtful ? '断代存疑：以上评值未计未知年代，仍有判断空间。' : '结合已封匣的藏品和跟注代价作决定。'}`,
    );
  } else if (finding.kind === 'expert') {
    const flaws = finding.dims.filter(({ tone }) => tone === 'bad').length;
    board(
      '品类专家 · 两维在握',
      finding.dims.map((row) => <DimensionResult key={row.dim} {...row} />),
      [
        '两维都挑不出毛病，他是有备而来。',
        '读到一处瑕疵——够你用来压价或逼他弃局。',
        '两维全有瑕——他这件经不起细看，可以咬住压他。',
      ][flaws] ?? '',
    );
  } else {
    const { rows, sum } = finding;
    const end =
      sum >= 7
        ? '底子极正，履历这一项他吃满了。'
        : sum
          ? `有些来历，履历能拿 ${sum} 分。`
          : '毫无传承背书，履历分挂零，这一项他吃不到分。';
    board(
      '沈记者查档 · 底细',
      rows.map(([name, there, points]) => (
        <p key={name} class="d-both">
          <span>{name}</span>
          <b class={there ? 'good' : undefined}>
            {there ? '有' : '无'} +{points}
          </b>
        </p>
      )),
      `履历分合计 ${sum}/10 —— ${end}`,
    );
  }
}

/** Dialog with the clues about the opponent's card, and what the player has revealed. */
export function showClues(): void {
  const r = run();
  if (!r) return;
  const { name, hint } = theme(r);
  const { real, full } = r.private[0];
  const his = clueText({ ...r.public[1], ...r.private[0] }, { ...r.publicId[1], ...r.privateId[0] });
  const told = [
    `对方证据：${his || '尚未取得'}`,
    full && `孙掌眼：${real ? '真品' : '赝品'}，评值 ${full.total}`,
    r.archive && `查档：${r.archive}`,
  ];
  const mine = [
    `你已公开：${clueText(r.public[0], r.publicId[0]) || '尚未亮证'}`,
    `余下验宝窗口：${r.intel[0]}`,
  ];
  sheet(name, <Lines text={[hint, told.filter(Boolean).join('\n'), mine.join('\n')].join('\n\n')} />);
}
