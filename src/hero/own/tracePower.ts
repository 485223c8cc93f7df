/** @namespace hero2 */
import { kuser } from '#framework/kuser';
import { logPower } from '../properties/trace.ts';

/** For the console: works out a hero of the player anew and shows each step in the log. */
export function calcHeroPropBySid(sid: string | number): void {
  const hero = kuser.heroManage.heroes[sid];
  if (!hero) return;
  logPower(hero.cid);
  hero.activeFetter();
  hero.getProperty();
}
