/** Bonds whose partner or piece is gone are switched off. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { network } from '#net/network';
import { route } from '#net/route';
import { getOrginCid } from '../origin.ts';
import type { MyHero } from '../own/myHero.ts';
import { ASSISTS, type Engaged } from './engaged.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `cid`: the hero in whatever form; `st`: 1 on, 0 off */
    'game.handler.enableFetter': { ask: { cid: number; fid: number; st: 0 | 1 }; reply: object };
  }
}

/** Each is asked for once, until the server has answered. */
export class FetterCheck {
  private readonly asked = new Set<string>();

  /**
   * The index in `teams` has to be the team number used as key in `byTeam`. A partner in the
   * hero's own team or among the assists keeps a bond on; one who fights in the other team does
   * not.
   */
  run({ byTeam }: Engaged, teams: readonly (readonly MyHero[])[]): void {
    teams.forEach((heroes, team) => {
      for (const hero of heroes) this.check(hero, (partner) => !!byTeam[team][partner] || !!byTeam[ASSISTS][partner]);
    });
  }

  /**
   * Goes through the entries of `fettEn` under the hero's first form and skips those that are off
   * or have no table row. A row without `hids` needs no partner and is left to the hero's own
   * `updateArmorFetter`; otherwise `hids[1]` is the partner looked up.
   */
  private check(hero: MyHero, stands: (partner: number) => boolean): void {
    const origin = getOrginCid(hero.cid);
    for (const [id, isOn] of Object.entries(kuser.remote.fetch(`fettEn.${origin}`, {}))) {
      const row = isOn ? table.getFromGroup('fetter', origin, id, null) : null;
      if (!row) continue;
      if (!row.hids?.length) hero.updateArmorFetter();
      else if (!stands(row.hids[1])) this.disable(hero, origin, row.fid);
    }
  }

  /**
   * The key is freed on failure too, so a refused bond is asked for again at the next `run`.
   */
  private disable(hero: MyHero, cid: number, fid: number): void {
    const key = `${cid}.${fid}`;
    if (this.asked.has(key)) return;
    this.asked.add(key);
    network.request(route.enableFetter, { cid, fid, st: 0 }, ({ code }) => {
      this.asked.delete(key);
      if (!code) hero.activeFetter();
    });
  }
}
