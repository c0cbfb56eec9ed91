import { chance, pick, randInt } from '../../core/chance';
import { newId } from '../../core/ids';
import { pickNoRepeat } from '../../record/no-repeat';
import { game } from '../../record/state';
import { type Archetype, ofArchetypes } from '../archetypes.table';
import type { CustomerPerson } from '../customer';
import { texts } from '../texts';
import { PORTRAIT_SEX, SURNAMES } from './identity.table';
import { drawPortrait } from './portrait';

const KINDS: Partial<Record<string, Archetype>> = ofArchetypes((kind) => kind);

const PEOPLE_KEPT = 48;
const RETURN_CHANCE = 0.25;

/** Who stands behind a visit of this kind of seller: now and then somebody who was here before. */
export function customerPersonV183(arch: string): CustomerPerson {
  const { day } = game();
  const due = register().filter(
    (person) => person.arch === arch && person.nextWeek <= day && !(person.deals && KINDS[arch]?.beginner),
  );
  const person = (chance(RETURN_CHANCE) && pick(due)) || enrol(newPerson(arch));
  person.nextWeek = day + randInt(3, 6);
  if (person.sex !== 'M' && person.sex !== 'F') person.sex = PORTRAIT_SEX[person.portrait] ?? 'M';
  return person;
}

function register(): CustomerPerson[] {
  const record = game();
  if (!Array.isArray(record.customerPeople)) record.customerPeople = [];
  return record.customerPeople;
}

const drawWork = (): string => pickNoRepeat(texts.PROFESSIONS, 'custProf', 20) ?? '';

/** A surname, and a trade or what else he is called: nobody at the counter gives more of his name. */
export const drawName = (called = drawWork()): string => `${pickNoRepeat(SURNAMES, 'surname', 12)}${called}`;

function newPerson(arch: string): CustomerPerson {
  const { called, age } = KINDS[arch] ?? {};
  const work = called ? undefined : drawWork();
  const sex = chance(0.5) && !texts.MENS_WORK.includes(work ?? '') ? 'F' : 'M';
  return {
    id: newId(`person-${game().day}-`),
    name: drawName(called ?? work),
    sex,
    portrait: drawPortrait(sex, { age, work }),
    arch,
    visits: 0,
    deals: 0,
    rapport: 0,
    nextWeek: 0,
  };
}

/** Adds somebody to the register. When it overflows, those go first who never sold anything. */
function enrol(person: CustomerPerson): CustomerPerson {
  const people = register();
  if (people.length >= PEOPLE_KEPT) {
    const idle = people.findIndex(({ deals }) => !deals);
    people.splice(Math.max(0, idle), 1);
  }
  people.push(person);
  return person;
}
