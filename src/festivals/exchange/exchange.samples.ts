/*
 * Sets up views of the exchange with made-up contents: the page before and after some exchanges,
 * and the picker for several heroes of a quality. Each sample first puts spare heroes and things
 * into the bag through `spare`, since slots and candidates are read from there.
 */
import { heroNamed } from '#content/tables/cast';
import { equipId, midAutumnIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { PanelSelectMulti } from '#hero/picker/panelSelectMulti';
import { newHero, newThing } from '#server/bag';
import { PanelHoliday2 } from '../hubs/hubs.ts';
import { openHub } from '../hubs/openHub.ts';
import type { HolidayExchangeHero } from './holidayExchangeHero.ts';
import type { QualitySlot } from './records.ts';
import { candidatesFor } from './slots.ts';

/** He can spare some heroes, and a few pieces. */
function spare(): void {
  kuser.remote.apply({
    'inventory.9001': newHero(heroNamed('pangtong'), { cnt: 3 }),
    'inventory.9002': newHero(heroNamed('ganning'), { cnt: 2 }),
    'inventory.9003': newHero(heroNamed('jiangwei'), { cnt: 2 }),
    'inventory.9004': newHero(heroNamed('huatuo')),
    'inventory.9005': { ...newThing(equipId(5, 1, 1)), cnt: 1 },
    'inventory.9006': { cid: itemIds.ITEM_HERO_SOUL, cnt: 64 },
  });
}

const people = ['江东小霸王', '卧龙岗散人', '青梅煮酒'];

/**
 * Returns a function, so bag and log change only when the sample is run. The log is set before the
 * hub opens; a page that finds one does not ask the server for it.
 */
const open = (claim: object) => () => {
  const { exchange, hub } = midAutumnIds;
  spare();
  const act = kuser.activityMan.getActivity(exchange) as HolidayExchangeHero;
  const { name: won } = table.get('item', heroNamed('huatuo'));
  act.logs = people.map((name) => ['holidayExchangeHero', name, won]);
  return openHub(PanelHoliday2, hub, { [exchange]: { claim } }, 0);
};
export const feastExchange = open({});
export const feastExchanged = open({ 1: 2, 3: 1 });

/**
 * Two are needed and the first candidate is already chosen, so the picker opens half full, at one
 * of two.
 */
export const severalOfQuality = () => {
  spare();
  const slot = { type: 1, tct: 6, heroData: { quality: 5, rare: 1, need: 2, selectHero: [], canAdd: true } };
  const itemList = candidatesFor(slot as QualitySlot);
  return new PanelSelectMulti({ type: 1, itemList, selectSids: itemList.slice(0, 1).map(({ sid }) => sid), need: 2 });
};

for (const sample of [feastExchange, feastExchanged, severalOfQuality]) Object.assign(sample, { seenAfter: 1500 });
