/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str, str_t } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { RecruitTab } from '#summon/panelRecruitMain';
import { RECRUIT_TYPE } from '#summon/pools';
import { emptyBox } from '#ui/emptyBox';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { extraTimes } from './records.ts';
import { discountText, type RecruitDiscount, timeLeftText } from './recruitDiscount.ts';

/**
 * The panel's height with at most one row, and with more.
 */
const HEIGHT = { one: 500, more: 831 };

/**
 * The setting may be one id, a list or missing: 5 becomes [5], [5, 6] stays a list, and nothing
 * gives an empty one. Text is turned into numbers, as the ids are compared with the keys of
 * `POOLS`.
 */
const poolsOf = ({ cdata }: RecruitDiscount): readonly number[] =>
  [cdata.customCfg?.recruitId ?? []].flat().map(Number);

/** A line that says what was paid, or what that brings. */
function note(
  key: string,
  args: readonly unknown[],
  style: Pick<Label, 'size' | 'textColor' | 'width'> & { align?: 'center' },
): Label {
  // The style comes last, so it wins over the defaults. With `wrap` on, the given width decides
  // where the lines break.
  const label = Object.assign(new Label(), { bold: true, wrap: true, ...style });
  str_t(label, key, ...args);
  return label;
}

/** All pools that are cheaper these days. */
export class PanelRecruitDiscount extends panel('PanelRecruitDiscount') {
  private readonly rows: WidgetRecruitDiscount[] = [];

  override onCreate(): void {
    const all = (kuser.activityMan.activityTypeDict.recruitDiscount ?? []) as RecruitDiscount[];
    // Picked once, when the panel is created; an activity that opens or closes later does not
    // change the rows.
    const open = all.filter((activity) => activity.open.value);
    for (const activity of open) {
      // The row gets the place in the list, not the pool's id, and looks the id up again itself.
      for (const index of poolsOf(activity).keys()) this.addRow(activity, index);
    }
    this.lbNone.visible = !open.length;
    // Goes by rows, not activities: a single activity with two pools already needs the larger
    // height.
    this.height = this.rows.length > 1 ? HEIGHT.more : HEIGHT.one;
    tap(this.lbAddTimes, () => this.showExtras());
    tap(this.bnClose, () => this.close());
    tap(this.btnHelp, () => director.scene.push(new PanelRule('lbRecruitDiscountRule')));
    // With nothing open there is no record to follow, and the tips are left alone.
    const last = open.at(-1);
    if (last) this.bindWithFunc(last.dsRecord, ({ recharge = 0 }) => this.showTips(recharge));
  }

  private addRow(activity: RecruitDiscount, index: number): void {
    const row = this.gpContent.addChild(new WidgetRecruitDiscount());
    row.setData(activity, index);
    this.rows.push(row);
  }

  private showTips(recharge: number): void {
    const { gpTips } = this;
    const style = {
      size: pub.language === pub.Language.zh_os ? 24 : 22,
      textColor: 0x831c00,
      width: gpTips.width + 50,
    };
    // Runs again whenever the record changes, so the old lines have to go before the new ones are
    // added.
    emptyBox(gpTips);
    gpTips.addChild(note('lbRecruitDiscountProgress', [recharge], style), note('lbRecruitDiscountRecharge', [], style));
  }

  private showExtras(): void {
    // The sum is read at the moment of the tap and handed over as a number; the panel that opens
    // does not follow later payments. Without rows nothing opens.
    const [first] = this.rows;
    if (first) director.scene.push(new PanelRecruitDiscountAdd(first.activity, first.activity.dsRecord.value.recharge));
  }
}

/**
 * Picture and target tab by pool id. Ids that are not listed give undefined, which `setData` has
 * to allow for.
 */
const POOLS: Readonly<Record<number, { picture: string; tab: RecruitTab } | undefined>> = {
  [RECRUIT_TYPE.HERO2]: { picture: 'ZhaoHDZ-CQZH_png', tab: RecruitTab.HERO },
  [RECRUIT_TYPE.EQUIP2]: { picture: 'ZhaoHDZ-SZZH_png', tab: RecruitTab.EQUIP },
};

/**
 * A pool, what ten pulls cost there, and how often.
 *
 * @namespace global
 */
export class WidgetRecruitDiscount extends widget('WidgetRecruitDiscount') {
  private readonly agent = new ViewAgent(this);
  /**
   * Set by `setData`, not by the constructor, so it must not be read before that; the panel's
   * `showExtras` takes the activity from here.
   */
  activity!: RecruitDiscount;

  setData(activity: RecruitDiscount, index: number): void {
    this.activity = activity;
    const { agent } = this;
    // A pool that is not in the table leaves picture and tab undefined, and the row still shows
    // its numbers.
    const { picture, tab } = POOLS[poolsOf(activity)[index]] ?? {};
    this.imBg.source = picture;
    tap(this.btnGo, () => dispatchEvent(def.OPEN_RECRUIT, tab));
    agent.present(() => {
      agent.bindWithFunc(activity.dsRecord, (record) => {
        // The record's field is renamed because the function `extraTimes` is needed below: the
        // field is what is left, the function what the paid sum has brought.
        const { freeTimes = 0, extraTimes: extra = 0, recharge = 0 } = record;
        // The record holds the free pulls that are left; the full number comes from the activity's
        // settings.
        const all = activity.cdata.customCfg?.freeTimes ?? 0;
        this.lbDiscount.text = discountText(record);
        this.lbTimes.text = str('recruitLuckValueCount', `${freeTimes}/${all}`);
        this.lbAddTimes.text = str('recruitLuckValueCount', `${extra}/${extraTimes(activity.id, recharge)}`);
      });
      // The time left changes without any change in the record, so it needs a timer of its own.
      const tick = () => {
        this.lbLeftTimes.text = timeLeftText(activity);
      };
      agent.setInterval(tick, this, OneSecond);
      // Called once by hand, or the label would wait a second for its first text.
      tick();
    });
  }
}

/** What brings more of them. */
export class PanelRecruitDiscountAdd extends panel('PanelRecruitDiscountAdd') {
  constructor(
    readonly activity: RecruitDiscount,
    private readonly recharge = 0,
  ) {
    super();
  }

  override onCreate(): void {
    // `as const` keeps `align` as the literal 'center', which `note` demands; as a plain string it
    // would not compile. The width comes from `sc`, so that the lines wrap to it.
    const style = { textColor: 0x54412a, width: this.sc.width, align: 'center' } as const;
    this.lbTitle.text = str('lbRecruitDiscountTitle');
    this.gpContent.addChild(
      note('lbRecruitDiscountProgress', [this.recharge], { ...style, size: 26 }),
      note('lbRecruitDiscountRecharge', [], { ...style, size: 23 }),
    );
    tap(this.bnClose, () => this.close());
  }
}
