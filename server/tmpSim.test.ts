/*
 * Plays sample accounts of different standing against the daily dungeons near their level and
 * prints, for each row, how often they win and at what loss. The figures are for reading: only an
 * error, such as a fight that answers with a code, fails the run.
 */
import { test } from 'vitest';
import { fightFor } from './fight/fightFor.ts';
import { type Player, World } from './world.ts';
import { table } from '#framework/table';
import { getArmyPower } from '#hero/properties/power';
import { strengthOf } from './strength.ts';
test('sim', () => {
  const world = new World();
  const out: string[] = [];
  for (const [name, zone] of [['early','3'],['midway','1'],['rich','1']]) {
    const player = world.playerOf(world.account(name), zone) as Player;
    out.push(`${name} ${player.document.level} ${strengthOf(player).mainPower}`);
    for (const kind of [1,2,3,4,5]) {
      const rows = Object.values(table.getGroup('dailyDungeon', kind) ?? {});
      for (const row of rows) {
        // At level 40 this leaves the rows from level 28 to 50.
        if (row.gradeLevel > player.document.level * 1.25 || row.gradeLevel < player.document.level * 0.7) continue;
        const army = row.enemyConfig[0];
        let wins = 0; let lost = 0;
        // Each row meets the same twelve seeds, so a repeated run can be compared.
        for (let seed = 1; seed <= 12; seed++) {
          const f = fightFor({ player }, { armies: [army] }, { seed });
          if ('code' in f) throw new Error('x');
          if (f.win) { wins++; lost += Object.values(f.left.attack).filter((v) => v === 0).length; }
        }
        // The fallen are averaged over victories alone: 6 in 4 wins give 1.5, and no win gives 0.0
        // instead of a division by zero.
        out.push(`  kind ${kind} grade ${row.grade} lv ${row.gradeLevel} army ${getArmyPower(army)} wins ${wins}/12 fallen ${(lost / Math.max(1, wins)).toFixed(1)}`);
      }
    }
  }
  console.log(out.join('\n'));
});
