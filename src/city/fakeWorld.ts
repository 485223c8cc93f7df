/** For tests and benches: the sample world with its pictures, skins and tables, and a player in it. */
import { ActivityMan } from '#activity/model/activityMan';
import { findTexture } from '#engine/display/image';
import { decodeSound } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { Sound } from '#engine/sound';
import { firstRechargeManager } from '#festivals/firstRecharge/firstRechargeManager';
import { pushView } from '#framework/actions/actionView';
import { director } from '#framework/director';
import { loadedFiles } from '#framework/loadedFiles';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { MazeManager } from '#modes/maze/mazeManager';
import { logIn } from '#player/fakeLogin';
import { QuestTargetManager } from '#progress/target/questTargetManager';
import '#progress/target/widgetQuestTarget';
import '#festivals/recruits/btnCreateRecruit';
import '#festivals/roulette/btnMainLuckyRoulete';
import { TimeLimit } from '#festivals/timedGifts/timeLimit';
import { Title } from '#progress/title/title';
import { Card } from '#shop/cards/card';
import { Vip } from '#shop/vip/vip';
import { Chat } from '#social/chat/chat';
import { Friend } from '#social/friends/friend';
import { useSkins } from '#ui/fakeGame';
import type { View } from '#ui/view';
import { InteriorManger } from './chapel/interiorManger.ts';
import { SecretMerchantManager } from './merchant/secretMerchantManager.ts';
import { StageManager } from './stage/stageManager.ts';
import { allAnnounced } from './unlock/announced.ts';
import { UnlockManager } from './unlock/unlockManager.ts';

// the classes that the skins name
import.meta.glob(
  ['../engine/**/*.ts', '../ui/{heads,widgets}/*.ts', './**/*.ts', '!**/*.{test,samples,bench}.ts', '!**/testStage.ts'],
  { eager: true },
);

const GROUPS = ['preload', 'load', 'table', 'mainTower', 'afterwards'];
const PORTS = [findTexture, loadedFiles, pushView]; // a last sound may still be on its way

/** `draw` shows a frame. */
export async function openWorld(draw: () => unknown): Promise<void> {
  // Turns the promise of getAsync into the callback that pictures expect. A failed load calls back
  // with undefined, so whoever waits for a missing picture still gets an answer.
  findTexture.fill((source, done) => {
    const found = (texture?: unknown) => done(texture as Parameters<typeof done>[0]);
    resources.getAsync(source).then(found, () => found());
  });
  decodeSound.fill(Sound.decode);
  loadedFiles.fill(() => resources);
  pushView.fill((view) => director.scene.push(view as View));
  await useSkins();
  // The order matters: the groups are asked for by name only after both catalogue steps have
  // ended. Among themselves they load in parallel.
  await resources.loadCatalogue('/resource/zh_cn.res.json', '/resource/');
  await resources.loadMore();
  await Promise.all(GROUPS.map((group) => resources.loadGroup(group)));
  let isBound = false;
  table.initAsync(() => {
    isBound = true;
  });
  // This loop never awaits, so no promise or timer can run inside it. Progress has to come from
  // the frames that draw shows; with a draw that does nothing it would not end unless initAsync
  // had already called back.
  while (!isBound) draw();
}

/**
 * Undoes openWorld: tables, theme and resources are emptied, then the ports are filled with
 * nothing so that they no longer reach into this world.
 */
export function closeWorld(): void {
  table.clear();
  clearTheme();
  resources.clear();
  for (const port of PORTS) port.fill();
}

/**
 * Logs a player in, by default at level 42 with every unlock already announced. The tables should
 * be bound by openWorld before this, as scenes built afterwards look up their rows there.
 */
export function enterWorld(level = 42, userData: object = allAnnounced()): void {
  // The spread comes first, so an entry listed below it wins over one of the same key in
  // modelManagers.
  const managers = {
    ...modelManagers,
    'campaign.ActivityMan': ActivityMan,
    'campaign.Card': Card,
    'firstRecharge.firstRechargeManager': firstRechargeManager,
    'chat.Chat': Chat,
    'friend.Friend': Friend,
    'guide.UnlockManager': UnlockManager,
    'maze.MazeManager': MazeManager,
    'quest.QuestTargetManager': QuestTargetManager,
    'title.Title': Title,
    'vip.Vip': Vip,
    'interior.InteriorManger': InteriorManger,
    'world.StageManager': StageManager,
    'battle.SecretMerchantManager': SecretMerchantManager,
    'campaign.TimeLimit': TimeLimit,
  };
  // One object serves as both stage and stage2, so the player stands at stage 5 in both, with
  // nothing claimed.
  const line = { stageId: 5, isPassLast: false, stageClaimed: {} };
  const activity = { 1: { b: 1, e: -1, record: { count: 6 } } }; // who has never paid is greeted
  logIn({ remote: { level, counter: { changeName: 1 }, stage: line, stage2: line, activity }, userData, managers });
}
