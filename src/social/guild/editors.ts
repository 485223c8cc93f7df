/**
 * What officers write: the guild's name, its notice, and who may come in.
 *
 * @namespace corps
 */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { checkItemCost } from '#ui/costs/checkCost';
import { Z } from '#ui/layers';
import { alert } from '#ui/messages/alert';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { containBadWord } from '#ui/texts/badWords';
import '../emblems/emblems.ts';
import { hint, isGoodName, takeName } from './fields.ts';
import { type GuildSetting, TYPE_OPTION } from './records.ts';

/**
 * Both save methods use this, so an empty text is refused with the same toast as a bad word.
 */
const isFit = (text: string): boolean => text !== '' && !containBadWord(text);

/**
 * The rename is settled in three steps: the checks at the tap, the question, and the server's
 * answer. The name is read once at the tap, so what is typed later does not change what is sent.
 */
export class PanelEditCorps extends panel('PanelEditCorps') {
  override onCreate(): void {
    const { name = '', icon = '1_1' } = kuser.corps.cda ?? {};
    hint(this.ti1, this.lbp1);
    takeName(this.ti1);
    this.ti1.text = name;
    this.lbPrice.text = `${getConst('CORPS_UPDATE_NAME', 0)}`;
    this.lbVip.text = str('lbCorpsEditName');
    this.widgetLog.data = { icon, txt: '' };
    tap(this.bnFound, this.rename, this);
  }

  private rename(): void {
    const name = this.ti1.text;
    // Price and name are checked before the question is put, so nobody confirms a rename that
    // cannot go through. The name's own fault is told by isGoodName.
    if (!checkItemCost(def.ITEM_DIAMOND, getConst('CORPS_UPDATE_NAME', 0)) || !isGoodName(name)) return;
    const rename = () =>
      kuser.corps.corpsRename(name, '', () => {
        toast('updateCorpsSuccess');
        // The answer may come after the panel is gone. Only the closing depends on it: toast and
        // event go out either way.
        if (!this.destroyed) this.closeAll();
        dispatchEvent(def.OPEN_CORPS);
      });
    alert(rename, null, ASK_RENAME);
  }
}

/** message */
const ASK_RENAME = 4344;

/** Guilds that have written none show one that fits all. */
export const noticeNow = (): string => kuser.corps.cda?.setting?.notice || getConst('CORPS_DEFAULT_NOTICE', '');

/**
 * The field starts with what noticeNow gives, which may be the default text, and save compares
 * with the same function. A default left untouched is therefore never sent as the guild's own
 * notice.
 */
export class PanelEditCorpsNotice extends panel('PanelEditCorpsNotice', { zOrder: Z.FRONT }) {
  override onCreate(): void {
    this.ti.maxChars = getConst('CORPS_NOTICE_NUMBER_LIMIT', 0);
    this.ti.text = noticeNow();
    tap(this.bnSave, this.save, this);
  }

  /** The guild's record changes when the server has agreed: what it refused would go along with the next change. */
  private save(): void {
    const notice = this.ti.text;
    const { cda } = kuser.corps;
    if (!cda?.setting || notice === noticeNow()) return;
    if (!isFit(notice)) {
      toast('corpsNoticeHasBanTx');
      return;
    }
    // A copy, because the record must keep its old setting until the callback. The whole setting
    // is sent, not the notice alone.
    const setting = { ...cda.setting, notice };
    kuser.corps.modify({ attr: 'setting', args: setting }, ({ code: failure }) => {
      if (failure) return;
      cda.setting = setting;
      toast('editCorpsNoticeSuccess');
      if (!this.destroyed) this.close();
    });
  }
}

/**
 * The setting is asked for anew, and the buttons are bound only in edit. Until the answer is there
 * a tap does nothing, so the starting values of the fields cannot be saved by mistake.
 */
export class PanelEditCorpsSetting extends panel('PanelEditCorpsSetting', { zOrder: Z.FRONT }) {
  /** whoever applies is a member at once */
  private auto = false;
  /** place of the least level among those that are offered */
  private index = 0;
  private readonly levels = getConst<readonly number[]>('CORPS_APPLY_LEVELS', [1]);

  override onCreate(): void {
    this.ti.maxChars = getConst('CORPS_MANIFESTO_NUMBER_LIMIT', 0);
    const { ownId } = kuser.corps;
    if (!ownId) return;
    kuser.corps.queryCorps(ownId, ([guild]) => this.destroyed || this.edit(guild.setting), TYPE_OPTION, 'setting');
  }

  private edit(setting: GuildSetting): void {
    this.ti.text = setting.declaration || getConst('CORPS_DEFAULT_DECLARATION', '');
    this.auto = setting.auto;
    // A level that is no longer offered gives -1, which becomes 0: with levels [1, 10] and a
    // stored 20 the first one is shown, and saving writes 1.
    this.index = Math.max(0, this.levels.indexOf(setting.applyLv));
    this.show();
    // With only two modes both arrows do the same: they flip the flag.
    for (const button of [this.bnLeftMode, this.bnRightMode]) {
      tap(button, () => {
        this.auto = !this.auto;
        this.show();
      });
    }
    tap(this.bnLeftLv, () => this.step(-1));
    tap(this.bnRightLv, () => this.step(1));
    tap(this.bnSave, this.save, this);
  }

  private step(by: number): void {
    const { length } = this.levels;
    // The length is added because % keeps the sign. With four levels, a step back from 0 gives (0
    // - 1 + 4) % 4 = 3, and a step on from 3 gives 8 % 4 = 0.
    this.index = (this.index + by + length) % length;
    this.show();
  }

  private show(): void {
    this.lbMode.text = str(this.auto ? 'lbCorpsApplyMode2' : 'lbCorpsApplyMode1');
    this.lbLevel.text = `${this.levels[this.index]}`;
  }

  private save(): void {
    const declaration = this.ti.text;
    const { cda } = kuser.corps;
    if (!isFit(declaration)) {
      toast('corpsManifestoHasBanTx');
      return;
    }
    if (!cda) return;
    // The notice comes along from the guild's record, as this panel does not edit it.
    const setting = { ...cda.setting, auto: this.auto, applyLv: this.levels[this.index], declaration };
    kuser.corps.modify({ attr: 'setting', args: setting }, ({ code: failure }) => {
      if (failure) return;
      cda.setting = setting;
      toast('lbCorpsEditSuccess');
    });
  }
}
