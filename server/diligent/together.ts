/** What many do together: the work of his guild, and the beasts of the realm. */

import { table } from '#framework/table';
import { route } from '#net/route';
import { runningBag } from '#server/guilds/bags';
import { openPackets } from '#server/guilds/donations';
import { ownGuild } from '#server/guilds/guilds';
import { nextBoss } from '#server/guilds/hunt';
import type { Diligent } from './diligent.ts';

const COINS = 1;

export const workInGuild = (me: Diligent): Promise<void> =>
  me.doing('guild', async () => {
    const { document, world } = me;
    if (!me.isOpen('legion')) return;
    const { corps } = await me.send(route.queryCorpsList, {}, 0);
    // His guild is looked up again before each request, so the first guild that takes him ends the
    // asking, and a member asks none. Whoever is still without a guild afterwards leaves at the
    // next check.
    for (const cid of corps as string[]) if (!ownGuild(world, document)) await me.ask(route.joinCorps, { cid });
    const guild = ownGuild(world, document);
    if (!guild) return;
    await me.ask(route.buildCorps, { id: COINS });
    for (const id of Object.keys(table.getGroup('corpsDonateReward', guild.todayLevel) ?? {}))
      await me.ask(route.claimCorpBuildReward, { id: Number(id) });
    for (const rid of openPackets(world, guild, document.userId)) await me.ask(route.robPackets, { rid });
    const [low, high] = runningBag(guild).range;
    // The guess is the middle of the range, rounded down: from 1 to 100 it is 50.
    await me.ask(route.guessCorpResult, { num: Math.floor((low + high) / 2) });
    for (let index = 1; index < guild.guess.length; index++) await me.ask(route.claimCorpGuessReward, { index });
    // The next boss is looked up after each fight, as the fight may have changed who is next. A
    // fight that yields nothing ends the loop; without the break the same boss could come up again
    // without end.
    for (let id = nextBoss(world, guild); id; id = nextBoss(world, guild))
      if (!(await me.fight(route.corpsDungeonBattle, { id: Number(id) }))) break;
    for (const id of Object.keys(table.getAll('corpsDungeon') ?? {}))
      await me.ask(route.corpsDungeonChest, { id: Number(id) });
  });

export const huntBeasts = (me: Diligent): Promise<void> =>
  me.doing('world boss', async () => {
    if (!me.isOpen('revolt')) return;
    // The condition does the work: he fights again until a fight yields nothing, and claims
    // afterwards.
    while (await me.fight(route.fightBoss, { revoltTimes: 1 }));
    await me.ask(route.claimRevoltRewardAll);
    for (const id of [1, 2, 3, 4]) await me.ask(route.claimJoinReward, { id });
    for (const id of Object.keys(me.document.questRevolt ?? {}))
      await me.ask(route.claimQuestRevolt, { id: Number(id) });
  });
