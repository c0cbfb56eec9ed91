import type { ComponentChildren } from 'preact';
import { itemDbByName } from '../../../items/catalogue/catalogue';
import { RichText } from '../../../page/parts';
import type { ScamPapers } from '../../scams';
import './scam-desk.css';

interface Props {
  title: string;
  step: string;
  papers?: ScamPapers;
  intro: string;
  scene: string;
  /** Plays the animation that deals the papers. */
  first: boolean;
  /** The answer buttons. */
  children: ComponentChildren;
}

/** The shop's counter at night, seen from above, with the swindler's papers on it. */
export const ScamDesk = ({ title, step, papers, intro, scene, first, children }: Props) => (
  <div class={first ? 'scam-desk dealt' : 'scam-desk'} key={title}>
    <header>
      <h2 class={title.length > 9 ? 'long' : undefined}>🕰 {title}</h2>
      <span class="scam-step">{step}</span>
    </header>
    <div class="scam-top">{papers && <Papers {...papers} />}</div>
    <section class="sheet scam-say">
      <div class="event-text">
        <p class="tip">
          <RichText text={intro} />
        </p>
        <p>
          <RichText text={scene} />
        </p>
      </div>
      {children}
    </section>
  </div>
);

function Papers({ card: [name, house, post], deed, photo }: ScamPapers) {
  const art = itemDbByName(photo)?.art;
  return (
    <div class="scam-papers">
      <div class="scam-paper scam-card">
        <b>{name}</b>
        <small>{house}</small>
        <small>{post}</small>
      </div>
      {art && (
        <div class="scam-paper scam-photo">
          <img src={art} alt="" />
        </div>
      )}
      <article class="scam-paper scam-deed">
        <h3>{deed.head}</h3>
        <small>{deed.no}</small>
        <dl>
          {deed.lines.map(([label, value]) => (
            <div key={label}>
              <dt>{label}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </dl>
        <p>
          承受人签字
          <i />
        </p>
        <Stamp words={deed.seal} />
      </article>
      <Pen />
    </div>
  );
}

/** A round seal with the name of the firm around a star. */
const Stamp = ({ words }: { words: string }) => (
  <svg class="scam-seal" viewBox="0 0 120 120" aria-hidden="true">
    <path id="scam-arc" class="arc" d="M19.5 75A44 44 0 1 1 100.5 75" />
    <circle cx="60" cy="60" r="56" />
    <path class="star" d="M60 42l4.5 12.5 13.3.3-10.6 8 3.9 12.7L60 68l-11.1 7.5 3.9-12.7-10.6-8 13.3-.3z" />
    <text>
      <textPath href="#scam-arc" startOffset="50%" text-anchor="middle">
        {words}
      </textPath>
    </text>
    <text x="60" y="97" text-anchor="middle">
      专用章
    </text>
  </svg>
);

const Pen = () => (
  <svg class="scam-pen" viewBox="0 0 196 20" aria-hidden="true">
    <path fill="#1a1412" d="M22 3h92V2h74q8 0 8 8t-8 8h-74v-1H22z" />
    <path fill="#c79a3a" d="M0 10l22-6v12z" />
    <path stroke="#4a3208" d="M0 10h14" />
    <path fill="#8a7a70" d="M22 5h174v2.5H22z" />
    <path fill="#d8ac4c" d="M113 2h5v16h-5zM186 3h3v14h-3z" />
    <path fill="#e8c578" d="M126 3.5h52v3h-52z" />
  </svg>
);
