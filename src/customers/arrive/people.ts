import { chance, pick, randInt } from '../../core/chance';
import { newId } from '../../core/ids';
import { pickNoRepeat } from '../../record/no-repeat';
import { game } from '../../record/state';
import type { CustomerPerson } from '../customer';
import { texts } from '../texts';
import { CUST_PORTRAIT_POOL, PORTRAIT_SEX, SURNAMES } from './identity.table';

const PEOPLE_KEPT = 48;
const RETURN_CHANCE = 0.25;

/** Picks the person for a visit of this archetype: sometimes a recurring seller, else a new one. */
export function customerPersonV183(arch: string): CustomerPerson {
  const { day } = game();
  const due = register().filter((person) => person.arch === arch && person.nextWeek <= day);
  const person = (chance(RETURN_CHANCE) && pick(due)) || rememberPerson(newPerson(arch));
  person.nextWeek = day + randInt(3, 6);
  if (person.sex !== 'M' && person.sex !== 'F') person.sex = PORTRAIT_SEX[person.portrait] ?? 'M';
  return person;
}

function register(): CustomerPerson[] {
  const record = game();
  if (!Array.isArray(record.customerPeople)) record.customerPeople = [];
  return record.customerPeople;
}

/** A random seller's name: surname and profession, without a given name. */
export const pickSellerName = (): string =>
  `${pickNoRepeat(SURNAMES, 'surname', 12)}${pickNoRepeat(texts.PROFESSIONS, 'custProf', 20)}`;

/** Picks a random portrait, but neither of the last two used for this sex. */
export const pickPortrait = (sex: 'M' | 'F'): string =>
  pickNoRepeat(CUST_PORTRAIT_POOL[sex], `custPortrait183-${sex}`, 2) as string;

function newPerson(arch: string): CustomerPerson {
  const sex = chance(0.5) ? 'F' : 'M';
  return {
    id: newId(`person-${game().day}-`),
    name: pickSellerName(),
    sex,
    portrait: pickPortrait(sex),
    arch,
    visits: 0,
    deals: 0,
    rapport: 0,
    nextWeek: 0,
  };
}

/** Adds a person to `customerPeople`. If it is full, removes the oldest who never sold anything, or else the oldest. */
function rememberPerson(person: CustomerPerson): CustomerPerson {
  const people = register();
  if (people.length >= PEOPLE_KEPT) {
    const idle = people.findIndex(({ deals }) => !deals);
    people.splice(Math.max(0, idle), 1);
  }
  people.push(person);
  return person;
}
