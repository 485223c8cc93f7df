/*
 * Puts the city and the views that open over it into fixed states, for showing, testing and timing
 * them. wholeCity is the base for several: it opens the features first, then changes to the scene
 * and fills in values that would otherwise depend on the account. The smaller ones at the end just
 * make a single view. seenAfter on a function tells how long to wait before its view is looked at.
 */
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { type Rows, table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { PanelChat } from '#social/chat/panelChat';
import { CHAT_CHANNEL } from '#social/chat/records';
import { initEntrySystem } from '#ui/entries/entryLists';
import type { EntryRow } from '#ui/entries/entryRow';
import { itoa } from '#ui/texts/numberTexts';
import type { View } from '#ui/view';
import { PanelCloud } from './clouds/panelCloud.ts';
import { LevelUpAnim } from './levelUp/levelUpAnim.ts';
import { SceneMainTower } from './sceneMainTower.ts';
import { PanelActivityUnlock } from './unlock/panelActivityUnlock.ts';
import { PanelUnlockReward } from './unlock/panelUnlockReward.ts';

/** Those that are there at once: several events take turns at one place. */
function oneForEachPlace(rows: Rows<EntryRow>): EntryRow[] {
  const all = Object.values(rows);
  // Keeps the first row for each order: with orders 1, 2, 1 the third row is left out.
  return all.filter(({ order }, i) => all.findIndex((row) => row.order === order) === i);
}

/** Every feature is there, and some have news. */
function openAll(): void {
  const groups = Object.values(table.getAll<Rows<EntryRow>>('entry') ?? {});
  for (const { open, redot, id } of groups.flatMap(oneForEachPlace)) {
    // Sources are created only where there is none, so that those already bound stay the same
    // objects; the next line then sets old and new ones to 1.
    if (open) kuser.open[open] ??= new DataSource<unknown>(1);
    if (open) (kuser.open[open] as DataSource<unknown>).value = 1;
    // About a third get a dot: ids 1, 4 and 7 do, 2 and 3 do not. Sources that exist already keep
    // their value.
    if (redot) kuser.redot[redot] ??= new DataSource<unknown>(id % 3 === 1);
  }
  // Comes last, when the sources for all the chosen entries are there.
  initEntrySystem();
}

async function showCity(): Promise<SceneMainTower> {
  await resources.loadGroup('mainTower');
  const city = new SceneMainTower();
  // The promise resolves when the director calls back, so whoever awaits it gets a city that is
  // already shown.
  await new Promise<void>((shown) => director.changeScene(city, true, undefined, shown));
  return city;
}

/** The city as it is once all features are built. */
export async function wholeCity(): Promise<SceneMainTower> {
  // Before the scene is made, so that it finds every feature open from the start.
  openAll();
  const city = await showCity();
  city.lbPower.text = itoa(1_286_000, true);
  city.wut.setUnlock(undefined);
  return city;
}

/** What somebody says at its foot, and how he is answered. */
export async function cityTalk(): Promise<View> {
  await wholeCity();
  kuser.chat.onPush([{ type: 1, message: '谁有多的招贤令？', sub: 0, from: '100001', time: getServerTime() }]);
  return new PanelChat(CHAT_CHANNEL.WORLD);
}
cityTalk.seenAfter = 2500;

/** New buttons, which a level has brought. */
export async function newButtons(): Promise<View> {
  await wholeCity();
  const rows = Object.values(table.getGroup<Record<string, EntryRow>>('entry', 'topMain0') ?? {});
  // One named row is enough: it is passed twice below, so the panel has two icons to place.
  const [told] = rows.filter(({ name }) => name);
  return new PanelActivityUnlock(20, [told, told]);
}

export const rewards = () => new PanelUnlockReward();

/**
 * Object.assign hangs seenAfter on the arrow function itself and returns it, so it can still be
 * called like the others.
 */
export const levelUp = Object.assign(() => new LevelUpAnim(4), { seenAfter: 3500 });

export const clouds = Object.assign(() => new PanelCloud(), { seenAfter: 700 });
