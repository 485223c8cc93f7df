/** @namespace player */
import { showShare } from '#engine/display/showShare';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { kex } from '#framework/kex';
import { above, kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { plat } from '#framework/plat';
import { copyToClipboard } from '#framework/plat/clipboard';
import { IS_CENSOR } from '#framework/plat/edition';
import { CADDO_EDITIONS } from '#framework/plat/editionNames';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { panel } from '#ui/panel';
import { getMilitaryName, getSubNameSource } from '#ui/pictures/playerImages';
import { type PlayerCard, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { fetchGuildName } from './guildName.ts';
import { PanelChangeIcon } from './panelChangeIcon.ts';
import { PanelChangeName } from './panelChangeName.ts';

declare module '#ui/common/rewardRows' {
  interface XpRow {
    /** experience that leads to the next level */
    exp?: number;
  }
}

/** The player's own profile. */
export class PanelPlayerInfo extends panel('PanelPlayerInfo') {
  override onCreate(): void {
    this.showIdentity();
    this.showProgress();
    this.showPurse();
    this.useCustomerService();
    tap(this.bnOk, this.close, this);
    // Copies the id as it is stored, not the form that shortName makes for the label.
    tap(this.bnCopy, () => copyToClipboard(kuser.remote.data.userId));
    tap(this.bnModifyname, () => director.scene.push(new PanelChangeName()));
    tap(this.bnSetting, () => director.scene.push(new PanelChangeIcon()));
    // The kex flag is asked for only when the SDK is in use; the censored edition hides the button
    // regardless of it.
    if ((config.useSdk && kex.is_available('is_aduit')) || IS_CENSOR()) this.bnSetting.visible = false;
    if (IS_CENSOR()) this.blbID.text = '编号:';
  }

  /**
   * The name and the head are bound to the document and follow it while the panel is open. The id,
   * the pictures beside the name, the title and the guild are read once and stay as they were on
   * opening.
   */
  private showIdentity(): void {
    const { remote } = kuser;
    const user: PlayerCard & { title?: number } = remote.data;
    this.bind(remote.source('nickName', ''), this.lbName, 'text', shortName);
    for (const path of ['avatarId', 'headFrameId']) {
      // Either path redraws the whole head from the document, so the changed value itself is not
      // needed here.
      this.bindWithFunc(remote.source(path), () => this.widgetAvatar.setUserBasic(remote.data));
    }
    this.lbId.text = shortName(user.userId);
    this.imSubName.source = getSubNameSource(user) || undefined;
    this.lbTitle.text = getMilitaryName(user.title ?? 0);
    fetchGuildName(remote.fetch('corps.corpId'), (name) => {
      this.lbGuild.text = name;
    });
  }

  /** Of the level that the player has now. */
  private showProgress(): void {
    const { remote } = kuser;
    // Read once and not bound: a level gained while the panel is open shows the next time it is
    // opened.
    const level = remote.fetch('level', 1);
    this.lbLevel.text = pub.language === 'en' ? `${level}` : str('lbLevel', level);
    // The top level has no next one, so its row is not even looked up. A missing row is handled in
    // the same way: the text for the highest level appears and the bar keeps its full skin width.
    const row = level < table.playerMaxLevel ? table.get('xp', level, null) : null;
    if (!row) {
      this.lbXp.text = getCStr('heroMaxLv', '');
      return;
    }
    const xp = remote.fetch('xp', 0);
    const { exp = 0 } = row;
    // With 30 xp and a row that asks for 60, the label reads 30/60 and the bar is half full. Only
    // the label is rounded down; the bar uses the exact value.
    this.lbXp.text = `${Math.floor(xp)}/${exp}`;
    // A row without exp, or with 0, gives a full bar and avoids a division by zero.
    showShare(this.imProgress, exp ? xp / exp : 1);
  }

  /**
   * All three numbers are bound to their sources, so power and both counts change on the open
   * panel without another call.
   */
  private showPurse(): void {
    const { remote } = kuser;
    this.bind(remote.source('mainPowerClient', 0), this.blPower, 'text', (power) => num2str(power));
    const count = (item: number) => above.inventory.getItemClass(item).cntSrc;
    this.bind(count(def.ITEM_DIAMOND), this.wtDiamond.lbdiamond, 'text', (held) => num2str(held));
    this.bind(count(def.ITEM_GOLD), this.wtGold.lbGold, 'text', (held) => num2str(held));
  }

  private useCustomerService(): void {
    // their customer service has a button of its own here
    const isThere = CADDO_EDITIONS.some(plat.checkKexSDKName);
    if (isThere && config.useSdk) kex.invoke_inst('new_suggest', noop);
    // The edition decides whether the button is there, the SDK setting whether a tap reaches the
    // service. Without the SDK the button can still be seen, but a tap does nothing.
    this.btnKF.showing = isThere;
    tap(this.btnKF, () => config.useSdk && kex.invoke_inst('open_customer'));
  }
}
