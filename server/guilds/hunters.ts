/** Blows against the beasts: what the others hear of them, and what is left of a week. */

import { letterIds } from '#content/tables/social/mail';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import { sendLetter } from '../letters.ts';
import { eachMidnight } from '../town/clock.ts';
import { isNewWeek } from '../wallClock.ts';
import type { World } from '../world.ts';
import { allGuilds, type Guild, nameOf, note, tellMembers } from './guilds.ts';
import { bossesOf, endHunt, standing, strike } from './hunt.ts';

/** Row of "corpsLog". */
const FELLED = 15;

export function hit(world: World, guild: Guild, boss: string, id: string, damage: number): void {
  const isDead = strike(world, guild, boss, id, damage);
  if (isDead) note(world, guild, FELLED, nameOf(world, id), Number(boss));
  const dungeon = standing(world, guild, boss);
  // the next one and a chest wait for everybody: they ask again
  tellMembers(world, guild, isDead ? { dungeon, buildExp: guild.buildExp } : { dungeon }, id);
}

/** The beasts come back, and chests that nobody has opened come by letter. */
eachMidnight('guildHunt', ({ world, time }) => {
  if (!isNewWeek(time)) return;
  for (const guild of allGuilds(world)) {
    const dead = Object.entries(bossesOf(world, guild)).filter(([, { hp }]) => !hp);
    for (const id of Object.keys(guild.members)) {
      const player = world.players.has(id) ? world.players.get(id) : undefined;
      if (!player || player.person) continue;
      const chests = dead.filter(([boss]) => !player.document.dungeonChest?.[boss]);
      const attach = chests.flatMap(([boss]) => table.get('corpsDungeon', boss).fixReward as ItemCount[]);
      if (attach.length) sendLetter(player, { template: letterIds.unclaimed, attach }, time);
    }
    endHunt(guild);
  }
  for (const player of world.players.values())
    if (player.document.dungeonChest)
      world.change(player, (document) => {
        delete document.dungeonChest;
      });
});
