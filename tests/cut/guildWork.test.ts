/*
 * Walks through a guild's day: a donation, a box, a guess, a new name and the beast. beginDay
 * copies the fields named in WORK on its first call and puts them back on each later one, so what
 * one walk does to them does not reach the next.
 */
import { type Guild, guildOf, ownGuild } from '#server/guilds/guilds';
import { endHunt } from '#server/guilds/hunt';
import type { Player, World } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const DONATIONS = { event: 'openCorpsDonate' };
const HALL = { event: 'openCorps' };
const WORK = ['name', 'buildExp', 'todayContri', 'guess', 'packets', 'exp', 'level', 'log'] as const;

let before: Partial<Guild> | undefined;

/** Nobody has done anything today, but the first box is open. */
function beginDay({ document }: Player, world: World): void {
  const guild = ownGuild(world, document) ?? guildOf(world, '1');
  if (!guild) return;
  // Taken once, by ??=, since a later copy would hold what the walks have changed.
  before ??= structuredClone(Object.fromEntries(WORK.map((name) => [name, guild[name]])));
  // Cloned again so that the guild never shares nested objects with the kept copy; buildExp stands
  // last and so wins with 40 over the saved value.
  Object.assign(guild, structuredClone(before), { buildExp: 40 });
  endHunt(guild);
  world.change(world.players.get(document.userId) as Player, ({ corps }) => {
    if (corps) corps.build = {};
  });
}

cutAtEachMessage(
  {
    'a donation': [DONATIONS, '~/corps.PanelCorpsDonate/gp2'],
    'a box that the guild has filled': [DONATIONS, '~/corps.PanelCorpsDonate/gpBox1'],
    'a guess': [HALL, 'bnQuiz', '~/corps.PanelCorpsLuckybag/bnQuiz'],
    'a new name': [
      HALL,
      'bnManage',
      '~/corps.PanelCorpsManage/bnChangeName',
      ['~/corps.PanelEditCorps/ti1', '江东旧部'],
      '~/corps.PanelEditCorps/bnFound',
      '~/PanelAlert/bnOk',
    ],
    'a fight against the beast': [{ event: 'openCorpsDungeon' }, '~/corps.PanelCorpsDungeon2/bnFight'],
  },
  beginDay,
);
