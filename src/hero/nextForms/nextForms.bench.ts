/** The player could raise somebody: all next forms are counted anew when his heroes change. */
import type { Bench, Work } from '#engine/bench';
import { clock } from '#engine/clock';
import { clearEventListener } from '#framework/events';
import { useTables } from '#framework/fakeTables';
import { setUser } from '#framework/kuser';
import { addRecord, newHero } from '#server/bag';
import { logInWithHeroes } from '../fakeHeroes.ts';

/** Those of a ready account are among them. */
function countForms(heroes: number): Work {
  const player = logInWithHeroes((document) => {
    const own = Object.values(document.inventory).filter((record) => record.armors).length;
    for (let i = own; i < heroes; i++) addRecord(document, newHero(630_001 + (i % 34), { level: 1 + (i % 40) }));
  });
  clock.advance();
  clearEventListener(); // they would take the next player for this one
  return () => {
    setUser(player);
    player.heroManage.upQuality.updateHeroList();
  };
}

export default ({ ratio }: Bench) => {
  useTables();
  const [few, many] = [countForms(60), countForms(600)];
  ratio('The next forms of 600 heroes are counted', many, 'those of 60', few);
};
