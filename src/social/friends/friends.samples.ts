/*
 * Builds the friends' panels with invented data, to be looked at. `know` overwrites the state of
 * the logged-in player's Friend manager with some of nine fixed ids, and each sample that needs
 * players awaits it before making its panel, because the panel reads that state at once. All
 * samples share the manager, so `know` also clears what the one before left behind.
 */
import { kuser } from '#framework/kuser';
import { dbUserBasic } from '#player/records/playerRecords';
import { PanelFriend } from './panelFriend.ts';
import { PanelFriendRecommend } from './panelFriendRecommend.ts';
import { PanelFriendRecruit } from './panelFriendRecruit.ts';
import { PanelFriendRemove } from './panelFriendRemove.ts';

/** Ids of people who live in the first realm. */
const town = Array.from({ length: 9 }, (_, i) => `${1_100_001 + i}`);

/** The player knows so many of them; others have applied, or are blocked. */
async function know(friends: number, applicants = 0, blocked = 0): Promise<void> {
  const { friend, remote } = kuser;
  // The friends below take their user records from dbUserBasic, so these have to be there first.
  await new Promise((done) => dbUserBasic.request(town, -1, done));
  // Answers at once with success, so that opening the panel does not replace the invented friends.
  friend.requestFriend = (_age, done) => done({ code: 0 });
  friend.friendDict = Object.fromEntries(
    town
      .slice(0, friends)
      .map((userId, i) => [userId, { userId, real: i === 1, state: {}, user: dbUserBasic.get(userId) }]),
  );
  // Applicants follow the friends in `town`: know(5, 3) takes places 0 to 4 as friends and 5 to 7
  // as applicants.
  friend.applyDict = Object.fromEntries(town.slice(friends, friends + applicants).map((id) => [id, 1 as const]));
  friend.applyCount.value = applicants;
  // Walks over a copy, since each removal changes the block list.
  for (const id of [...friend.blackList]) friend.doRemoveBlack(id);
  for (const id of town.slice(0, blocked)) friend.doAddBlack(id);
  // The first five can be given a heart, and each second one has sent one: of seven friends, those
  // at places 1, 3 and 5.
  const hearts = Object.keys(friend.friendDict).map((id, i) => [id, { giveHeart: Number(i < 5), receiveHeart: i % 2 }]);
  // Cleared first, so that hearts from an earlier sample do not mix with these.
  remote.receive({ friendList: null });
  remote.receive({ friendList: Object.fromEntries(hearts) });
}

const opened = (tab: number) => {
  const panel = new PanelFriend();
  // The tab bar is there only once the panel is created, so the tap waits for that.
  panel.byCreate(() => panel.tabBar.tapItem(tab));
  return panel;
};

export const friends = async () => {
  await know(7, 2);
  return new PanelFriend();
};
export const applicants = async () => {
  await know(5, 3);
  return opened(1);
};
export const blocked = async () => {
  await know(2, 0, 3);
  return opened(2);
};
export const nobody = async () => {
  await know(0);
  return new PanelFriend();
};
export const nobodyBlocked = async () => {
  await know(0);
  return opened(2);
};
export const recommended = () => new PanelFriendRecommend();
export const call = () => new PanelFriendRecruit(() => {});
export const farewell = async () => {
  await know(7);
  return new PanelFriendRemove();
};
for (const sample of [friends, applicants, blocked, recommended, farewell]) Object.assign(sample, { seenAfter: 2500 });
