/** Plays the week and tells it: `npx tsx server/diligent/tell.ts [days] [account] [seed]`, without an account as a newcomer. */
import { lettersOf } from '#server/letters';
import { Diligent } from './diligent.ts';
import { KINDS, sumOf } from './ledger.ts';
import { playWeek } from './week.ts';

/**
 * Runs the simulated days from the command line and prints the diary, then a table for each kind
 * of gain with a row per source and a column per day. Everything printed comes from the one
 * Diligent, so leaving it is the last step.
 */
const [days = '7', account = '', seed = '1'] = process.argv.slice(2);
const me = await Diligent.arrive({ account, seed: Number(seed) });
await playWeek(me, Number(days));
for (const { day, minutes, level, stage, power, text } of me.diary)
  console.log(`day ${day}, ${minutes} min, level ${level}, stage ${stage}, power ${power}%: ${text}`);

/**
 * Days count from 1, as in the ledger.
 */
const each = Array.from({ length: Number(days) }, (_, i) => i + 1);
/**
 * Columns are 7 wide; a zero stays blank, while a tiny gain shows as 0.0.
 */
const shown = (hours: number) => (hours ? hours.toFixed(1) : '').padStart(7);
/** What he exchanges for something else is no income. */
const EXCHANGES = ['growth', 'summons'];
const sources = me.ledger
  .sources()
  .filter((source) => !EXCHANGES.includes(source))
  .sort();
console.log('\nHours of loot, by day');
for (const kind of KINDS) {
  console.log(`\n${kind}`);
  for (const source of sources) {
    // A source is left out of this table if it stays below 0.05 hours on all days.
    const row = each.map((day) => me.ledger.of(day, source)[kind]);
    if (row.some((hours) => hours >= 0.05)) console.log(`${source.padEnd(44)}${row.map(shown).join('')}`);
  }
  // The sums include the sources left out above, so they can exceed what the visible rows add up
  // to. Exchanges are in neither.
  const sums = each.map((day) => sumOf(sources.map((source) => me.ledger.of(day, source)))[kind]);
  console.log(`${'in all'.padEnd(44)}${sums.map(shown).join('')}`);
}
console.log(`\nLetters: ${lettersOf(me.player).size}`);
if (me.faults.length) console.log('\nFaults', [...new Set(me.faults)]);
await me.leave();
