/** Somebody on the way has something for the player. */
import { Capsule } from '../shared/kit.tsx';
import { filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

/** How far a tap beside the window reaches. */
const BEYOND = 700;

export const PanelMysterious2 = (
  <skin width={704} height={968}>
    <rect
      id="rect"
      color={tint.ink}
      alpha={0.01}
      left={-BEYOND}
      right={-BEYOND}
      top={-BEYOND}
      bottom={-BEYOND}
      touchEnabled
    />
    <group {...filling} touchEnabled>
      <image source="window-lit_png" {...filling} />
      <rect color={tint.gold} left={53} right={53} top={53} height={326} />
      <rect color={tint.ink} left={56} right={56} top={56} height={320} />
      <image id="imIcon" width={592} height={355} left={56} top={56} />
      <image id="title" left={80} top={96} />
      <Capsule id="gpTime" height={48} left={80} top={184}>
        <image source="icon-clock_png" width={36} height={36} />
        <label id="lbTime" size={26} textColor={tint.lamp} />
      </Capsule>
      <label id="lbTips" size={28} textColor={tint.umber} maxWidth={600} {...oneLine} horizontalCenter={0} top={400} />
      <list id="lsReward" flow="row" gap={24} horizontalCenter={0} top={464} />
      <group id="gpPower" flow="column" gap={4} align="center" horizontalCenter={0} top={672}>
        <label id="lbPower1" {...titled} size={30} textColor={tint.umber} />
        <label id="lbPower2" size={26} textColor={tint.hide} />
      </group>
      <group id="gpPrice" flow="row" gap={28} align="center" height={56} horizontalCenter={0} top={692}>
        <group height={40}>
          <label id="lbOld" size={30} textColor={tint.hide} verticalCenter={0} />
          <rect color={tint.cinnabar} left={-4} right={-4} height={3} verticalCenter={1} />
        </group>
        <group flow="row" gap={8} align="center" height={56}>
          <image source="icon-diamond_png" width={48} height={48} />
          <label id="lbNew" {...titled} size={40} textColor={tint.umber} />
        </group>
      </group>
      <group flow="row" gap={24} horizontalCenter={0} bottom={72}>
        <button id="bnFail" skin="BtnBlue" text="就此别过" />
        <button id="bnNext" skin="BtnBlue" text="就此别过" inLayout={false} />
        <group width={240} height={84}>
          <button id="bnClaim" skin="BtnGreen" text="领取" />
          <button id="bnBuy" skin="BtnGreen" text="购买" />
          <button id="btnAdv" skin="BtnGreen" text="观看" icon="icon-play_png" />
          <breathingImage id="imDot" source="red-dot_png" right={-4} top={-4} />
        </group>
      </group>
    </group>
    <label
      id="lbClose"
      text="点击空白处关闭"
      size={26}
      {...outlined}
      textColor={tint.mist}
      horizontalCenter={0}
      bottom={-56}
    />
  </skin>
);
