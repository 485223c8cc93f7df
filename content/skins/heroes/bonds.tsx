/** The bonds of one hero: he stands before his land, and each bond lies below him as a slip of paper. */
import { Close, Crest, Dot, Shade } from '../shared/kit.tsx';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

const [WIDTH, STAGE] = [752, 416];
const [CARD, HIGH, GAP] = [336, 232, 12];
/** The frame of a partner. */
const FACE = 96;

export const PanelHeroFetter = (
  <skin width={WIDTH} height={1208}>
    <rect color={tint.night} {...filling} />
    <group width={WIDTH} height={STAGE} clipRect={{ x: 0, y: 0, width: WIDTH, height: STAGE }}>
      <image id="imgBg" source="W-jb-BJ02_png" width={WIDTH} height={1504} top={-240} />
      <image source="glow-gold_png" width={520} height={520} horizontalCenter={0} top={-70} alpha={0.6} />
      <Shade up width={WIDTH} height={160} bottom={0} />
    </group>
    <image source="ground-shadow_png" width={240} horizontalCenter={0} top={300} alpha={0.6} />
    <group id="gpMc" x={WIDTH / 2} y={326} scaleX={3.8} scaleY={3.8} />
    <group width={524} height={88} horizontalCenter={0} top={STAGE - 74}>
      <image source="hero-cartouche_png" {...filling} />
      <hero2:HeroNameTag id="nameTag" horizontalCenter={0} top={8} />
      <misc:WidgetHeroStar id="widgetStar" scaleX={0.65} scaleY={0.65} horizontalCenter={0} bottom={10} />
    </group>
    <scroller left={32} right={32} top={STAGE + 24} bottom={24}>
      <list id="lsFetter" gap={GAP} paddingTop={8} paddingBottom={8} itemRenderer="hero2.WidgetHeroFetterGroup" />
    </scroller>
    <image source="rim-6_png" left={-6} right={-6} top={-6} bottom={-6} />
    <button id="btnLeft" skin="BtnTurnLeft" left={16} top={176} />
    <button id="btnRight" skin="BtnTurnRight" right={16} top={176} />
    <Close id="btnClose" />
  </skin>
);

export const WidgetHeroFetterGroup = (
  <skin width={2 * CARD + GAP} height={HIGH}>
    <list id="lsItem" flow="row" gap={GAP} itemRenderer="hero2.WidgetHeroFetter" />
  </skin>
);

const Prop = ({ n }: { n: number }) => (
  <label id={`lbProp${n}`} size={24} textColor={tint.umber} maxWidth={188} {...oneLine} />
);

/** With whom, or with which piece. Code tints the name for ink, and what it lifts for paper. */
export const WidgetHeroFetter = (
  <skin width={CARD} height={HIGH}>
    <image id="imgBg" source="wj-jbbk04_png" {...filling} />
    <group id="gpContent" {...filling}>
      <image source="bar-track_png" left={18} right={18} top={14} height={44} />
      <group x={24} y={72} width={FACE} height={FACE}>
        <image id="imQuality" source="cell-0_png" {...filling} />
        <image id="imIcon" left={8} right={8} top={8} bottom={8} />
        <Crest cell={FACE} />
        <misc:WidgetHeroStar id="widgetStar" scaleX={0.44} scaleY={0.44} horizontalCenter={0} bottom={-8} />
        <group id="gpMc" x={FACE / 2} y={FACE / 2} scaleX={FACE / 112} scaleY={FACE / 112} />
      </group>
      <group left={132} top={70} flow="column" gap={6}>
        <Prop n={1} />
        <Prop n={2} />
      </group>
      <group id="gpLock" left={132} top={140} flow="row" gap={4} align="center" height={30}>
        <image source="icon-lock_png" width={28} height={28} />
        <label id="lbLock" size={22} textColor={tint.hide} maxWidth={150} {...oneLine} />
      </group>
      <group left={18} right={18} bottom={12} height={40}>
        <image source="bar-track_png" {...filling} />
        <label id="lbState" size={24} maxWidth={260} {...oneLine} {...centred} />
      </group>
    </group>
    <image id="imgMask" source="row_png" {...filling} alpha={0.25} />
    <label id="lbName" {...titled} {...outlined} size={26} maxWidth={270} {...oneLine} horizontalCenter={0} top={20} />
    <Dot id="imgDot" right={0} top={0} />
  </skin>
);
