/** The level shop: tiers as a ring of cards, and a shelf for what the middle one sells. */

import { TimeLeft } from '../market/event.tsx';
import { Bought, Row } from '../shared/kit.tsx';
import { oneLine, outlined, tint, titled } from '../shared/styles.ts';

const TIERS = 400;

export const LevelShop = (
  <skin width={800} height={962}>
    <image source="event-stars_png" left={0} top={0} />
    <image source="hem_png" left={0} top={14} />
    <group id="gpWidget" left={0} right={0} top={72} height={280} />
    <button id="bnLeft" skin="BtnTurnLeft" left={8} top={176} />
    <button id="bnRight" skin="BtnTurnRight" right={8} top={176} />
    <image source="hem_png" left={0} top={TIERS - 28} />
    <group id="gpShop" left={0} right={0} top={TIERS} bottom={0}>
      <TimeLeft left={48} top={16} />
      <scroller left={48} right={48} top={80} bottom={8}>
        <list id="lsClaim" gap={8} paddingBottom={16} align="stretch" />
      </scroller>
    </group>
    <group id="gpError" flow="column" gap={32} align="center" horizontalCenter={0} top={TIERS + 120}>
      <label id="lbError" size={32} {...outlined} textColor={tint.paper} maxWidth={700} {...oneLine} />
      <button id="bnGolevel" skin="BtnGreen" text="去升级" />
    </group>
  </skin>
);

export const WidgetLevelShopGoods = (
  <skin width={704} height={152}>
    <Row lit />
    <inventory:WidgetItemBase id="widItem" scaleX={0.9} scaleY={0.9} left={28} verticalCenter={0} />
    <label id="lbName" {...titled} size={30} maxWidth={280} {...oneLine} left={168} top={24} />
    <group flow="row" gap={12} align="center" height={48} left={168} top={76}>
      <image source="icon-diamond_png" width={44} height={44} />
      <group height={40}>
        <label id="lbCost" {...titled} size={32} textColor={tint.umber} verticalCenter={0} />
        <rect id="imLine" color={tint.cinnabar} left={-4} right={-4} height={3} verticalCenter={1} />
      </group>
      <image id="imDiscount" />
    </group>
    <group width={200} height={84} right={28} verticalCenter={0}>
      <button id="bnBuy" skin="BtnGreenS" text="购买" horizontalCenter={0} verticalCenter={0} />
      <button id="btnAdv" skin="BtnGreenS" text="免费" icon="icon-play_png" horizontalCenter={0} verticalCenter={0} />
      <Bought id="imPurchased" horizontalCenter={0} verticalCenter={0} />
    </group>
  </skin>
);

export const WidgetLevelShopTab = (
  <skin width={360} height={240}>
    <Row lit />
    <label id="lbLevel" {...titled} size={28} textColor={tint.umber} left={28} top={20} />
    <image id="imIcon" width={96} height={96} left={28} top={60} />
    <label id="lbName" {...titled} size={30} textColor={tint.umber} left={140} top={52} />
    <label id="lbDesc" size={22} textColor={tint.hide} wrap left={140} right={24} top={92} />
    <button id="bnGo" skin="BtnBlueS" text="前往" right={20} bottom={16} />
    <label id="lbError" size={24} textColor={tint.cinnabar} right={28} bottom={32} />
    <rect id="imMask" color={tint.ink} alpha={0.45} left={6} right={6} top={6} bottom={6} />
  </skin>
);
