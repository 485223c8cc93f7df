/*
 * Walks that found a guild or join one, which both need a player without a guild; beAlone brings
 * him there.
 */
import { guildsIn, leave } from '#server/guilds/guilds';
import type { Player, World } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const GUILDS = { event: 'openCorps' };
const NAME = '东山草堂';

/** He has no guild, and that of the last time is gone. */
function beAlone(player: Player, world: World): void {
  const { userId, corps } = player.document;
  for (const guild of guildsIn(world, 1)) {
    // Either side is enough, the id in his document or his entry among the members, so a guild is
    // left even if one of them is out of step.
    const isOwn = guild.cid === corps?.corpId || Object.hasOwn(guild.members, userId);
    if (isOwn) leave(world, guild, player, { isExpelled: true });
  }
}

cutAtEachMessage(
  {
    'a guild of his own': [GUILDS, 'bnFound', ['ti1', NAME], '~/corps.PanelCreateCorps/bnFound'],
    'a guild that takes everybody': [GUILDS, 'bnJoin'],
  },
  beAlone,
);
