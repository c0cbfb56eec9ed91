import { Photo } from '../../page/parts';
import { RW_FOLK } from './rescue.table';
import './street-folk.css';

/** The people of the old street, each with their usual line. */
export const StreetFolk = () => (
  <section class="street-folk">
    <h4 class="ledger-head">🏮 老街熟人</h4>
    <p class="tip">这条街上的人，难时搭把手，平日递句话</p>
    <ul>
      {RW_FOLK.map(({ name, role, art, line }) => (
        <li key={name}>
          <Photo src={art} name={name} />
          <p>
            <b>{name}</b> <small>{role}</small>
            <br />
            {line}
          </p>
        </li>
      ))}
    </ul>
  </section>
);
