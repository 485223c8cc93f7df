/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { packagesOf } from '../packages/records.ts';
import { IrChooseGiftItem } from './irChooseGiftItem.ts';

declare module '#activity/records' {
  interface ActivitySettings {
    /** keys of texts: rules to read, and what it is about */
    rule?: string;
    desc?: string;
  }
}

/**
 * Shows the packages of one activity. Rules, description and banner are optional, and the panel
 * must open without them.
 */
export class PanelChooseGift extends panel('PanelChooseGift', { bottom: 0 }) {
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    const { cdata, endTime } = this.activity;
    const { rule, desc } = cdata.customCfg ?? {};
    const [banner] = cdata.clientRes ?? [];
    tap(this.bnClose, () => this.close());
    // Without rules the help button is hidden and gets no tap, so PanelRule is not opened without
    // a key.
    this.bnHelp.visible = !!rule;
    if (rule) tap(this.bnHelp, () => director.scene.push(new PanelRule(rule)));
    this.gpDesc.showing = !!desc;
    // The setting is a key, and the text itself is looked up here.
    if (desc) this.lbDesc.text = getCStr(desc, '');
    if (banner) this.imBanner.source = getIcon(banner);
    this.ls.itemRenderer = IrChooseGiftItem;
    // Each row gets a whole package and looks after its own choice, limit and purchase.
    this.ls.data = packagesOf(cdata);
    // The time left counts towards the end of the activity.
    this.registerActTimer(endTime, this.lbTime);
  }
}
