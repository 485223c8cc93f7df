/** What a player is entitled to: as his client works it out. */
import { getAttr } from '#framework/helpers/records';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { combineBenefits } from '#player/combineBenefits';

/**
 * Works everything out once and returns a lookup on that result. After a change of level, title or
 * cards, call it again, since an older lookup keeps its old answers.
 */
export function privilegesOf(document: PlayerDocument, now: number): <T = number>(name: string) => T | undefined {
  const { vip = 0, nvip = 0, title, level, card } = document;
  // A card ends at its `endTime` exactly. Record keys are strings, hence `Number`.
  const cards = Object.entries(card ?? {}).flatMap(([id, { endTime }]) => (endTime > now ? Number(id) : []));
  const state = { vip, nvip, title, benifitTitle: title, 'lv>=': level, month: cards };
  const granted = combineBenefits(Object.values(table.getAll('benifit') ?? {}), state);
  return <T>(name: string) => getAttr<T>(Object.fromEntries(granted), name);
}
