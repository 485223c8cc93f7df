/** The server changes the player's gold, while the bag, the heroes, the equipment and the formation follow what he has. */
import type { Bench, Work } from '#engine/bench';
import { clock } from '#engine/clock';
import { clearEventListener } from '#framework/events';
import { useTables } from '#framework/fakeTables';
import { setUser } from '#framework/kuser';
import { addRecord, newHero, newThing } from '#server/bag';
import { logInWithHeroes } from './fakeHeroes.ts';

/** Those of a ready account are among them. */
function goldChange(heroes: number, pieces: number): Work {
  const player = logInWithHeroes((document) => {
    const records = Object.values(document.inventory);
    const worn = records.filter((record) => record.heroSid).length;
    const own = records.filter((record) => record.armors).length;
    for (let i = own; i < heroes; i++) addRecord(document, newHero(630_001 + (i % 34), { level: 1 + (i % 40) }));
    for (let i = worn; i < pieces; i++) addRecord(document, newThing(702_001 + (i % 6)));
  });
  clock.advance();
  clearEventListener(); // they would take the next player for this one
  const [gold] = player.inventory.getItemClass(1).sidList;
  return (run) => {
    setUser(player);
    player.remote.receive({ [`inventory.${gold}.cnt`]: run });
    clock.advance();
  };
}

export default ({ ratio }: Bench) => {
  useTables();
  const [few, many] = [goldChange(30, 60), goldChange(300, 600)];
  ratio('The gold changes, among 300 heroes and 600 pieces', many, 'among 30 and 60', few);
};
