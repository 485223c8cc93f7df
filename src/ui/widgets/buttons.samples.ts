/*
 * Builds groups of buttons in contrasting states, with new components at each call. Pictures and
 * prices are laid out in two columns by a shared helper, the rest in a single column. Nothing is
 * put on the stage here, so what the buttons do in `onCreate` waits until the caller shows the
 * group.
 */
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { def } from '#framework/def';
import { BtnScale, BtnScale2pic, BtnScaleText } from './btnScale.ts';
import { BtnUpgrade } from './btnUpgrade.ts';
import { BtnUpLevel } from './btnUpLevel.ts';
import { BtnVip } from './btnVip.ts';
import { BtnCost, BtnRedDot } from './markedButtons.ts';
import { WgtLabelPass } from './wgtLabelPass.ts';
import { WidgetHSlider } from './widgetHSlider.ts';

const tiles = (...boxes: Box[]) => {
  const group = Object.assign(new Group(), { flow: 'tiles', columns: 2, gap: 40, align: 'center' });
  group.addChild(...boxes);
  return group;
};

/** As large as their pictures. */
export const pictures = () => {
  const animated = new BtnScale();
  // A method rather than a property, hence the separate step: the clip takes the place of the
  // icon.
  animated.setMovieClip('effect_circle_light');
  return tiles(
    Object.assign(new BtnScale(), { icon: 'icon-mail_png' }),
    animated,
    Object.assign(new BtnScaleText(), { icon: 'icon-gift_png', text: '礼包' }),
    Object.assign(new BtnScale2pic(), { icon: 'icon-lantern_png', text: 'act_text_01_png' }),
  );
};

/** What the player can pay, and what he cannot. */
export const prices = () =>
  tiles(
    ...[true, false].flatMap((yellow) => {
      const upgrade = Object.assign(new BtnUpgrade(), { yellow, text: yellow ? '升级' : '升十级' });
      // Nobody owns less than 0, so the yellow pair can be paid; 99,999,999 stands for a price out
      // of reach.
      upgrade.setItemNeed(def.ITEM_HERO_EXP, yellow ? 0 : 99_999_999);
      const upLevel = Object.assign(new BtnUpLevel('BtnUpLevel'), { yellow, text: yellow ? '突破' : '精炼' });
      upLevel.setItem(def.ITEM_DIAMOND, yellow ? 0 : 99_999_999);
      upLevel.showDot(yellow);
      return [upgrade, upLevel];
    }),
    Object.assign(new BtnCost('BtnCost'), { tx: '120', showIcon: def.ITEM_DIAMOND, showDot: true }),
    Object.assign(new BtnRedDot('BtnRedDot'), { text: '领取', sd: true }),
  );

export const others = () => {
  const pass = new WgtLabelPass();
  pass.setTime(5);
  const column = Object.assign(new Group(), { flow: 'column', gap: 40, align: 'center' });
  // The slider gets a fixed value, while the VIP button reads its levels from the player's data on
  // entering the stage.
  column.addChild(new BtnVip(), pass, Object.assign(new WidgetHSlider(), { value: 60 }));
  return column;
};
