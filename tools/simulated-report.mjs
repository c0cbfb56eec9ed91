// Prints the statistics of the simulated shops.

/** Origins played by default: the one that the creation page offers first, and the real-world economy. */
export const ECONOMIES = { shijia: '世家', real: '真实世界' };

/** A shop should be established by this week; one with a lower net worth than `POOR` isn't. */
const SETTLED = 20;
const POOR = 500;

const livesOf = (shops) => shops.map(({ past }) => past).filter((past) => past.length);

/** Prints the results of each player's shops, in more detail for the first player. */
export function report(origin, weeks, players) {
  const [first] = Object.values(players);
  console.log(`\n${ECONOMIES[origin] ?? origin}: ${first.length} shops, ${weeks} weeks`);
  for (const [who, shops] of Object.entries(players)) reportLives(who, livesOf(shops), weeks);
  reportStory(livesOf(first));
  reportEyes(first.flatMap(({ eye }) => eye ?? []));
  reportSales(livesOf(first));
  reportEvents(livesOf(first));
  reportErrors(Object.values(players).flat());
}

/** Prints the state of a player's shops week by week. */
function reportLives(who, lives, weeks) {
  const closed = lives.filter((past) => past.length < weeks).length;
  const having = (field) => lives.filter((past) => past.some((week) => week[field])).length;
  console.log(
    `${who}: ${having('borrowed')} borrowed, ${having('rescued')} were offered the rescue, ${closed} came to an end`,
  );
  if (weeks >= SETTLED) {
    const poor = lives.filter((past) => !(past[SETTLED - 1]?.worth >= POOR)).length;
    console.log(`${poor} of ${lives.length} own less than ¥${POOR} after ${SETTLED} weeks`);
  }
  reportPurchases(lives.flatMap((past) => past.flatMap(({ bought }) => bought)));
  console.log('week          cash: low     middle       high      worth   rep  buys/visitors');
  for (let week = 1; week <= weeks; week += week < 5 ? 4 : 5) {
    const there = lives.flatMap((past) => past[week - 1] ?? []);
    if (!there.length) break;
    const at = (field, share) => {
      const values = there.map((one) => one[field]).sort((a, b) => a - b);
      return Math.round(values[Math.floor((values.length - 1) * share)]);
    };
    const mean = (field) => (there.reduce((sum, one) => sum + one[field], 0) / there.length).toFixed(1);
    const columns = [at('cash', 0.1), at('cash', 0.5), at('cash', 0.9), at('worth', 0.5)];
    console.log(
      String(week).padStart(4),
      ...columns.map((value) => String(value).padStart(10)),
      String(at('rep', 0.5)).padStart(5),
      `${mean('buys')}/${mean('visitors')}`.padStart(10),
    );
  }
}

/** Prints whether purchases over the counter were worth the player's estimates. */
function reportPurchases(bought) {
  const genuine = bought.filter(({ authentic }) => authentic);
  const total = (pieces, of) => pieces.reduce((sum, piece) => sum + of(piece), 0);
  const share = (that) => `${Math.round((genuine.filter(that).length / genuine.length) * 100)} %`;
  const middle = ({ estimate: { estLow, estHigh } }) => (estLow + estHigh) / 2;
  const sells = (piece) => piece.sells;
  const held = ({ sells, estimate: { estLow, estHigh } }) => sells >= estLow && sells <= estHigh;
  console.log(
    `bought ${bought.length}, ${genuine.length} of them genuine; ${share(held)} of those sell within the range shown,`,
    `${share(({ sells, paid }) => sells > paid)} for more than was paid,`,
    `together for ${(total(genuine, sells) / total(genuine, middle)).toFixed(2)} of the middle;`,
    `all for ${(total(bought, sells) / total(bought, ({ paid }) => paid)).toFixed(2)} of what was paid`,
  );
}

/** Prints how often a good eye with all tools is right. */
function reportEyes(eyes) {
  const all = (field) => eyes.reduce((sum, eye) => sum + eye[field], 0);
  const share = (part, whole) => `${Math.round((all(part) / all(whole)) * 100)} %`;
  console.log(
    `a good eye with all tools: ${share('right', 'sellers')} of ${all('sellers')} pieces rightly judged;`,
    `of the genuine ones ${share('within', 'genuine')} sell within the range shown,`,
    `${share('clearWithin', 'clear')} of those (${all('clear')}) that every tool read right`,
  );
}

/** Prints how often a shop meets each kind of event in a year, and how soon one repeats. */
function reportEvents(lives) {
  const years = lives.reduce((sum, past) => sum + past.length, 0) / 52;
  const kinds = new Map();
  for (const past of lives) {
    const seen = new Map();
    for (const event of past.flatMap(({ events }) => events)) {
      const kind = event.split(' ')[0];
      const one = kinds.get(kind) ?? { times: 0, titles: new Set(), soonest: Infinity };
      kinds.set(kind, one);
      one.times++;
      one.titles.add(event);
      const order = past.flatMap(({ events }) => events).filter((other) => other.startsWith(`${kind} `));
      const place = seen.get(kind) ?? 0;
      const last = order.lastIndexOf(event, place - 1);
      if (place && last >= 0) one.soonest = Math.min(one.soonest, place - last);
      seen.set(kind, place + 1);
    }
  }
  for (const [kind, { times, titles, soonest }] of kinds) {
    console.log(
      `${kind}: ${(times / years).toFixed(1)} a year, ${titles.size} different, again after ${soonest}`,
    );
  }
}

/** Prints how games ended, and when the origin's first quests were opened and completed. */
function reportStory(lives) {
  const ends = lives.flatMap((past) => past.flatMap(({ ending }) => ending ?? [])).sort();
  const each = [...new Set(ends)].map((id) => `${ends.filter((other) => other === id).length} × ${id}`);
  if (each.length) console.log(`endings met: ${each.join(', ')}`);
  const middle = (list) => list.sort((a, b) => a - b)[Math.floor(list.length / 2)];
  const first = (met) => lives.map((past) => past.findIndex(met) + 1).filter((week) => week);
  const opened = first(({ quest }) => quest);
  if (!opened.length) return;
  const settled = [1, 2, 3].map((count) => first(({ quests }) => quests >= count));
  console.log(
    `first quest open in ${opened.length} shops, in the middle from week ${middle(opened)};`,
    settled
      .map((when, i) => `quest ${i + 1} settled in ${when.length} (week ${middle(when) ?? '—'})`)
      .join(', '),
  );
}

/** Prints what each way of selling paid, relative to the price over the counter, by price class. */
function reportSales(lives) {
  const sales = lives.flatMap((past) => past.flatMap(({ sales }) => sales));
  const weeks = lives.reduce((sum, past) => sum + past.length, 0);
  const classes = [0, 1000, 10_000, 100_000, Infinity];
  for (const stage of [...new Set(sales.map((sale) => sale.stage))].sort()) {
    const own = sales.filter((sale) => sale.stage === stage);
    const each = classes.slice(1).map((below, i) => {
      const some = own.filter(({ direct }) => direct >= classes[i] && direct < below);
      const sum = (field) => some.reduce((total, sale) => total + sale[field], 0);
      const share = some.length ? (sum('got') / sum('direct')).toFixed(2) : '—';
      return `${below === Infinity ? 'dearer' : `< ${below}`}: ${share} (${some.length})`;
    });
    console.log(`${stage}: ${((own.length / weeks) * 52).toFixed(1)} a year; paid ${each.join(', ')}`);
  }
}

/** Prints the errors, each with the number of a shop that reproduces it. */
function reportErrors(shops) {
  const errors = new Map();
  for (const { seed, errors: own } of shops) {
    for (const error of own) errors.set(error, [...(errors.get(error) ?? []), seed]);
  }
  for (const [error, seeds] of [...errors].slice(0, 10)) {
    console.log(`${seeds.length} × (shop ${seeds[0]}) ${error}`);
  }
  if (errors.size) process.exitCode = 1;
}
