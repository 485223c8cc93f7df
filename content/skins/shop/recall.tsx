/** What was missed on other days, and what it costs to get it after all. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { filling, oneLine, tint, titled } from '../shared/styles.ts';

const Price = ({ size = 30 }: { size?: number }) => (
  <group flow="row" gap={8} align="center" height={44}>
    <image source="icon-diamond_png" width={40} height={40} />
    <label id="lbCost" {...titled} size={size} textColor={tint.umber} />
  </group>
);

export const PanelRetrieveResource = (
  <skin width={736} height={1040}>
    <Sheet lit />
    <Title text="资源找回" />
    <label
      text="错过的日常奖励，都还能找回来"
      size={26}
      textColor={tint.hide}
      maxWidth={600}
      {...oneLine}
      horizontalCenter={0}
      top={76}
    />
    <scroller left={36} right={36} top={124} bottom={188}>
      <list id="lsItem" gap={4} align="stretch" />
    </scroller>
    <group left={56} right={56} bottom={56} height={104}>
      <rect color={tint.hide} alpha={0.4} left={0} right={0} top={0} height={2} />
      <group flow="row" gap={12} align="center" height={44} left={8} top={42}>
        <label text="合计" size={28} textColor={tint.hide} />
        <Price size={36} />
      </group>
      <button id="bnAllRetrieve" skin="BtnGreen" text="全部找回" right={0} bottom={0} />
    </group>
    <Close id="bnClose" />
  </skin>
);

export const IrRetrieveResource = (
  <skin width={664} height={200}>
    <rect id="imBg" color={tint.hide} alpha={0.14} {...filling} />
    <label id="lbDesc" {...titled} size={30} textColor={tint.umber} maxWidth={300} {...oneLine} left={24} top={16} />
    <label id="lbDayTimes" size={24} textColor={tint.hide} maxWidth={280} {...oneLine} right={24} top={22} />
    <scroller horizontal vertical={false} left={24} width={400} top={64} height={124}>
      <list id="lsClaim" flow="row" gap={12} scaleX={0.86} scaleY={0.86} />
    </scroller>
    <group width={192} height={120} right={24} top={64}>
      <group horizontalCenter={0} top={0}>
        <Price />
      </group>
      <button id="btnClaim" skin="BtnGreenS" text="找回" horizontalCenter={0} bottom={0} />
    </group>
  </skin>
);
