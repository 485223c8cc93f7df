/** @namespace misc */
import { Button } from '#engine/display/button';
import { skinned } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { tap } from '../tap.ts';
import { ViewAgent } from '../viewAgent.ts';
import { showArmature } from './showArmature.ts';

/** The player's level of the super VIP, or else of the VIP. Leads to the screen of both. */
export class BtnVip extends skinned(Button, 'BtnVip') {
  /** levels as last seen: `vip` is the super VIP */
  vip = 0;
  nvip = 0;
  readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this, () => dispatchEvent(def.OPEN_VIP));
  }

  onCreate(): void {
    const { agent } = this;
    const { vip } = above;
    const { remote } = kuser;
    vip.updateNvipCondition(this.gpCondition, this.lbCondition);
    agent.bind(vip.upPrivilege, this.imDot, 'visible', Boolean);
    agent.bindWithFunc(remote.source('vip', 0), (level) => this.show(level, this.nvip));
    agent.bindWithFunc(remote.source('nvip', 0), (level) => this.show(this.vip, level));
  }

  private show(vip: number, nvip: number): void {
    this.vip = vip;
    this.nvip = nvip;
    const superVip = pub.language === 'en' ? `P${vip}` : `SV${vip}`;
    this.lbVip.text = vip > 0 ? superVip : `V${nvip}`;
    showArmature(this.gpDb, vip > 0 ? 'ZhuC-VIPxianqing2' : 'ZhuC-VIPxianqing');
  }
}
