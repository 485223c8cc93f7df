/** Who may skip a fight of the tower or watch it at four times its speed: whoever has come far enough on its first line. */
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';

export class TowerGate {
  private readonly ktype = 1;

  get isOpen(): boolean {
    return kuser.remote.fetch('killGeneral.1.layersMax', 1) > getConst('KillGeneralSkip', 20);
  }

  get condition(): string {
    return getCStr(`lbKillGeneralSkip${this.ktype}`, '');
  }
}
