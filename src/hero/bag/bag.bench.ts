/** The page of equipment opens in a full bag, and in a small one. */
import type { Bench, Work } from '#engine/bench';
import { director } from '#framework/director';
import { clearEventListener } from '#framework/events';
import { useTables } from '#framework/fakeTables';
import { setUser } from '#framework/kuser';
import { addRecord, newThing } from '#server/bag';
import { FakeGame, useSkins } from '#ui/fakeGame';
import { logInWithHeroes } from '../fakeHeroes.ts';
import { InventoryPage } from './pages.ts';
import { PanelInventory } from './panelInventory.ts';

// the classes that the skins name
import.meta.glob(
  ['../../ui/{heads,widgets}/*.ts', '../../items/cells/*.ts', './*.ts', '!../../**/*.{test,samples,bench}.ts'],
  { eager: true },
);

function opening(pieces: number, game: FakeGame): Work {
  const player = logInWithHeroes((document) => {
    const held = Object.values(document.inventory).filter(({ refineLevel }) => refineLevel !== undefined).length;
    for (let i = held; i < pieces; i++) addRecord(document, newThing(702_001 + (i % 6)));
  });
  clearEventListener(); // they would take the next player for this one
  return () => {
    setUser(player);
    const panel = new PanelInventory(InventoryPage.armor);
    director.scene.push(panel);
    game.frames(1);
    panel.doClose();
  };
}

export default async ({ ratio }: Bench) => {
  useTables();
  await useSkins();
  const game = await FakeGame.open();
  ratio('A bag of 1000 pieces opens', opening(1000, game), 'one of 100', opening(100, game));
};
