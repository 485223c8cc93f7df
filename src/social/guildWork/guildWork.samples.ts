/*
 * Builds the guild panels in chosen states, each as a function that yields a ready view. Most pass
 * through on, which lays a made-up guild day under the client's data and answers guild queries
 * from it until the panel has been created. A sample changes only the fields it is about; the rest
 * comes from day. The seenAfter marks at the end belong to samples that need time before they show
 * what they are meant to show.
 */
import { simulated } from '#battle/fakeSimulation';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneHour } from '#framework/time/serverTime';
import { POS_LEADER, POS_MEMBER, POS_VICE } from '#player/profile/positions';
import type { View } from '#ui/view';
import type { GuildMember, GuildRecord, RedPacket, ToldGuild } from '../guild/records.ts';
import { PanelImpeachConfirm, PanelImpeachVote, PanelImpeachVoteLog } from './impeachment.ts';
import { PanelCorpsLuckybagFail, PanelLuckybagDoubleReward } from './luckybagResults.ts';
import { PanelCorpsDonate } from './panelCorpsDonate.ts';
import { PanelCorpsDonateReward } from './panelCorpsDonateReward.ts';
import { PanelCorpsDungeon2 } from './panelCorpsDungeon2.ts';
import { PanelCorpsLuckybag } from './panelCorpsLuckybag.ts';
import { PanelCorpsRedPacket } from './panelCorpsRedPacket.ts';
import { PanelCorpsRedPacketLog } from './panelCorpsRedPacketLog.ts';
import { PanelQuizLog } from './panelQuizLog.ts';
import { PanelCorpsDungeonResult2 } from './sceneCorpsDungeonBattle.ts';
import { WidgetRedPacket } from './widgetRedPacket.ts';

/** Who lives in the realm. */
const people = Array.from({ length: 10 }, (_, i) => `${1_100_001 + i}`);
/**
 * A function, so that the id is read when a sample is built and not when the module loads.
 */
const own = () => kuser.remote.data.userId;
const DIAMOND = 2;

/**
 * Joined 60 days ago, which is past the 48 hours a newcomer waits before he may vote.
 */
const member = (nickName: string, pos: number, daysAway = 0): GuildMember => ({
  ...{ nickName, pos, contri: 400, power: 671_000 },
  ...{ joinTime: getServerTime() - 60 * OneDay, offlineTime: getServerTime() - daysAway * OneDay },
});

/**
 * A type 2 packet lasts 10 hours and others 16: one of type 2 sent 9 hours ago has an hour left,
 * one of type 3 sent 5 hours ago has 11. The type also picks the giver from people. No shares are
 * left unless a sample puts some in.
 */
const packet = (type: number, hoursAgo: number, claims: RedPacket['claims']): RedPacket => ({
  ...{ uid: people[type], type, claims, rewards: [] },
  endTime: getServerTime() + (type === 2 ? 10 - hoursAgo : 16 - hoursAgo) * OneHour,
});
/**
 * The first count goes to the first of people, and so on, so ten counts are the limit.
 */
const shares = (...counts: number[]): RedPacket['claims'] =>
  Object.fromEntries(counts.map((count, i) => [people[i], [[DIAMOND, count]]]));

/**
 * Built anew for each sample, because its times are reckoned from now. The leader has been away
 * 3.4 days, about 82 hours, which is beyond the default 48, so the panel that proposes his removal
 * stays open.
 */
const day = (): Partial<GuildRecord> => ({
  ...{ level: 5, todayLevel: 5, buildExp: 105 },
  todayContri: Object.fromEntries(people.map((id) => [id, 20])),
  members: {
    [people[0]]: member('赤壁东风', POS_LEADER, 3.4),
    [people[1]]: member('云长千里', POS_VICE),
    [people[2]]: member('燕人翼德', POS_MEMBER),
    [people[3]]: member('月下貂蝉', POS_MEMBER),
    [own()]: member('江东富甲', POS_MEMBER),
  },
  guess: [
    {
      range: [14, 20],
      log: [
        [people[1], 13, 1],
        [people[2], 21, 1],
        [own(), 17, 0],
      ],
    },
    { range: [37, 52], log: [[people[3], 36, 1]] },
  ],
  packets: {
    1: packet(2, 9, { ...shares(2, 8, 3, 1), [own()]: [[DIAMOND, 4]] }),
    2: packet(3, 5, shares(4, 5, 18, 2, 6, 3, 4, 8, 5, 2)),
    3: packet(2, 2, { ...shares(3, 2), [own()]: [[DIAMOND, 8]] }),
  },
  dungeon: {
    1: { hp: 0, hpMax: 9000, topKiller: people[1] },
    2: { hp: 4165, hpMax: 9000 },
    3: { hp: 9000, hpMax: 9000 },
    4: { hp: 9000, hpMax: 9000 },
  },
  tanhe: {},
});

/** While the panel opens, the server tells of such a day. */
function on<V extends View>(today: Partial<GuildRecord>, panel: V): V {
  const { corps } = kuser;
  // Fields of today replace those of the day whole: a sample that gives packets has only those
  // packets.
  const guild = { ...day(), ...today } as GuildRecord;
  // Set on the corps object itself and removed again once the panel is created, so that later
  // queries go their usual way. The panel was constructed before this point, as an argument, so
  // its constructor cannot rely on the sample's guild; onCreate can.
  corps.queryCorps = (_ids, done) => {
    corps.merge2cda(guild);
    done?.([guild as ToldGuild]);
  };
  corps.updateMyCorps();
  panel.byCreate(() => Reflect.deleteProperty(corps, 'queryCorps'));
  return panel;
}

export const guildDonations = () => on({}, new PanelCorpsDonate());
export const guildBoxWaits = () => new PanelCorpsDonateReward(4, { todayLevel: 5 });
export const guildBoxOpened = () => new PanelCorpsDonateReward(1, { todayLevel: 5 }, true);

export const redPacketWaits = () => {
  // One share is put back, and nobody has claimed any, so there is something to grab.
  const widget = on({ packets: { 1: { ...packet(2, 1, {}), rewards: [[[DIAMOND, 1]]] } } }, new WidgetRedPacket());
  return widget;
};
export const redPacketOpened = () => on({}, new PanelCorpsRedPacket('1'));
/**
 * All ten shares of packet 2 went to others, so this player has none.
 */
export const redPacketMissed = () => on({}, new PanelCorpsRedPacket('2'));
export const redPacketLedger = () => on({}, new PanelCorpsRedPacketLog());

export const luckyBag = () => on({}, new PanelCorpsLuckybag());
/** It stays until somebody taps it: by itself it would be gone before its picture is taken. */
export const luckyBagWrong = () => Object.assign(new PanelCorpsLuckybagFail(36, 53), { setTimeout: () => 0 });
export const luckyBagFound = () => new PanelLuckybagDoubleReward();
export const luckyBagGuesses = () => on({}, new PanelQuizLog());

/**
 * Two of three voters agree, and 9 active members need 2.7, rounded up to 3, so the panel reads
 * 2/3. All three voters are members of the day, hence none is dropped from the list of votes.
 */
const vote = () => ({
  endTime: getServerTime() + 9.4 * OneHour,
  vote: { [people[1]]: true, [people[2]]: true, [people[3]]: false },
  ...{ need: 9, nextLeaderId: people[1] },
});
export const leaderAway = () => on({}, new PanelImpeachConfirm());
export const leaderVote = () => on({ tanhe: vote() }, new PanelImpeachVote());
/**
 * With his own yes it reads 3/3 and the buttons are gone.
 */
export const leaderVoted = () =>
  on({ tanhe: { ...vote(), vote: { ...vote().vote, [own()]: true } } }, new PanelImpeachVote());
export const leaderVotes = () => on({ tanhe: vote() }, new PanelImpeachVoteLog());

/**
 * The index counts from 0 while the dungeon's keys count from 1: boss(1) is the one with 4165 of
 * 9000 left, boss(0) the beaten one, and boss(3) stands behind a third that is still untouched.
 * The choice waits until the panel is created.
 */
const boss = (index: number) => () => {
  const panel = on({}, new PanelCorpsDungeon2());
  panel.byCreate(() => panel.onSelect(index));
  return panel;
};
export const guildBoss = boss(1);
export const guildBossBeaten = boss(0);
export const guildBossLocked = boss(3);
export const guildBossWounded = () => {
  const reward = [
    [1, 24_000],
    [27, 5],
  ] as const;
  const panel = new PanelCorpsDungeonResult2(reward, 1_286_000, '5.18%');
  // Stands in for a fight that was played: the panel gets its battle data after construction.
  return Object.assign(panel, { ibsd: { battleData: simulated(), win: true, def: { name: '白虎' } } });
};

guildBossWounded.seenAfter = 4000;
luckyBagWrong.seenAfter = 600;
// The fireworks, for one, need 150 + 300 + 200 = 650 before their notice is fully visible.
for (const sample of [redPacketWaits, redPacketOpened, redPacketMissed, luckyBagFound, luckyBag])
  Object.assign(sample, { seenAfter: 2000 });
