import { chance, random } from '../../core/chance';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { lineNoRepeat } from '../../record/no-repeat';
import { game } from '../../record/state';
import { ARCHETYPES, type Archetype } from '../archetypes.table';
import { CUST_TELL_LINES, CUSTOMER_TELLS_V183, CUSTOMER_TELLS_V217, QUIRKS } from '../bargain/manner.table';
import { custMechForceAuth } from '../bargain/mechanisms';
import { CUSTOMER_PROFILE_MAP_V183, CUSTOMER_PROFILES_V183 } from '../bargain/personas.table';
import { customerInitNegoV183 } from '../bargain/session';
import type { Customer } from '../customer';
import { adaptPronouns } from '../pronouns';
import { customerCashAskCapV219, customerTicketBudgetV200 } from './budget';
import { pickArchetype } from './draw-archetype';
import { CUST_PARAM_V212, CUSTOMER_HEAVY_CHANCE } from './odds.table';
import { customerPersonV183 } from './people';
import { custTitleOf, genStory } from './presentation';
import { customerRiskV183 } from './risk';
import { newSeller } from './seller';
import { createWalkInItem, eligibleTemplates, type ItemCriteria } from './walk-in-goods';
import { type Offer, type PriceCriteria, priceGoods } from './walk-in-price';

const TELLS = [...CUST_TELL_LINES, ...CUSTOMER_TELLS_V183, ...CUSTOMER_TELLS_V217];

/** Number of items tried to find one whose ask is within the budget. */
const TRIES = 40;

/** Creates a walk-in with item and prices. `forced` sets the archetype of an invited collector. */
export const customerBuildV183 = (forced?: Archetype): Customer => withCachedNetWorth(() => build(forced));

function build(forced?: Archetype): Customer {
  const { tag, risky = false } = forced ?? pickArchetype();
  const invited = forced?.tag === ARCHETYPES.collector.tag;
  const { total, scam } = customerRiskV183();
  const trust = invited ? 0.5 : 1;
  const luck = random();
  const scammer = luck < scam * trust;
  const authentic = custMechForceAuth(tag) ?? luck >= total * trust;

  const person = customerPersonV183(tag);
  person.visits++;
  const persona = CUSTOMER_PROFILES_V183[CUSTOMER_PROFILE_MAP_V183[tag]];
  const { markup, reserve } = CUST_PARAM_V212[tag];
  const heavy = chance(CUSTOMER_HEAVY_CHANCE);
  const most = customerTicketBudgetV200(tag);
  const budget = heavy ? most : Math.max(2500, Math.min(most, customerCashAskCapV219()));
  const asReal = authentic || scammer || chance(0.25);

  const visit = { tag, person, authentic, scammer, asReal, heavy, budget, invited, markup, reserve };
  const { item, psych, ask, meta, loophole } = findOffer(visit);
  const record = game();
  record.seen[item.name] = true;
  if (scammer) record.scamTraps = (record.scamTraps ?? 0) + 1;

  const returning = person.visits > 1;
  const greeting = returning ? '老主顾又来登门，认出你便点了点头。' : '';
  const told = (text: string) => adaptPronouns(person, text);
  const customer = newSeller({
    name: person.name,
    personId: person.id,
    returning,
    arch: tag,
    sex: person.sex,
    risky,
    scammer,
    portrait: person.portrait,
    custTitle: told(custTitleOf(tag)),
    story: told(greeting + genStory(item, tag)),
    tell: told(lineNoRepeat(TELLS, 'custTell', 30) ?? ''),
    quirk: told(lineNoRepeat(QUIRKS, 'quirk', 10) ?? ''),
    heavyGuest: heavy,
    customerV183: true,
    item,
    psych,
    ask,
    mechMeta: meta,
    loophole,
    patience: persona.patience,
  });
  customerInitNegoV183(customer);
  return customer;
}

/** The first offer within the budget; if there is none, the cheapest one, reduced to the budget. */
function findOffer(visit: ItemCriteria & PriceCriteria): Offer {
  const goods = eligibleTemplates(visit);
  let best = priceGoods(createWalkInItem(goods, visit), visit);
  for (let n = 1; n < TRIES && best.ask > visit.budget; n++) {
    const next = priceGoods(createWalkInItem(goods, visit), visit);
    if (next.ask < best.ask) best = next;
  }
  const ask = Math.min(best.ask, visit.budget);
  return { ...best, ask, psych: Math.min(best.psych, ask) };
}
