/**
 * What a hero wears, in full: a piece of equipment or a rune. Each way to grow has its line, with what it has brought and
 * the button that leads on; the set comes last. Code makes the panel as high as its content.
 */
import { Close, Crest, Sheet, Title } from '../shared/kit.tsx';
import { centred, filling, oneLine, tint, titled } from '../shared/styles.ts';

const ROOM = 592;

const Pair = ({ n }: { n: number }) => (
  <group width={ROOM / 2} height={44}>
    <label
      id={`lbAttName${n}`}
      size={26}
      textColor={tint.hide}
      maxWidth={150}
      {...oneLine}
      left={16}
      verticalCenter={0}
    />
    <label id={`lbAtt${n}`} size={28} textColor={tint.umber} right={24} verticalCenter={0} />
  </group>
);

const Line = () => <label size={24} textColor={tint.umber} maxWidth={216} {...oneLine} />;

/** `lbEntrance`, `lbEntranceLv`, `gpEntranceAttr`, `btnEntrance`, and the tip that stands there when it cannot grow so. */
const Growth = ({ way, text }: { way: string; text?: string }) => (
  <group id={`gp${way}`} width={ROOM} height={96}>
    <rect color={tint.hide} alpha={0.14} radius={8} {...filling} />
    <label
      id={`lb${way}`}
      text={text}
      {...titled}
      size={26}
      textColor={tint.umber}
      maxWidth={116}
      {...oneLine}
      left={20}
      top={14}
    />
    <label id={`lb${way}Lv`} {...titled} size={30} textColor={tint.hide} left={20} bottom={10} />
    <group id={`gp${way}Attr`} flow="column" gap={4} left={168} verticalCenter={0}>
      <Line />
      <Line />
    </group>
    <label
      id={`lb${way}Tips`}
      size={24}
      textColor={tint.hide}
      maxWidth={400}
      {...oneLine}
      left={168}
      verticalCenter={0}
      visible={false}
    />
    <button id={`btn${way}`} skin="BtnBlueS" width={184} right={16} verticalCenter={0} />
  </group>
);

export const PanelEquipDetail = (
  <skin width={704} height={960}>
    <Sheet lit />
    <Title id="lbTitle" />
    <group id="gpContent" flow="column" gap={12} x={56} y={84}>
      <group width={ROOM} height={124}>
        <group width={112} height={112} left={8} top={8}>
          <image id="imFrame" {...filling} />
          <image id="imIcon" width={92} height={92} {...centred} />
          <Crest id="imRareFrame" />
        </group>
        <group flow="row" gap={12} align="center" height={48} left={144} top={8}>
          <label id="lbName" {...titled} size={34} maxWidth={260} {...oneLine} />
          <image id="imRare" height={36} width={84} />
        </group>
        <label id="lbScore" size={26} textColor={tint.hide} left={144} bottom={12} />
        <misc:WidgetHeroStar id="widgetStar" scaleX={0.7} scaleY={0.7} right={16} bottom={16} />
        <button id="bnRule" skin="BtnIcon" icon="icon-info_png" right={0} top={0} />
      </group>
      <group width={ROOM} height={44}>
        <group flow="row">
          <Pair n={0} />
          <Pair n={1} />
        </group>
      </group>
      <Growth way="Entrance" />
      <Growth way="Refine" />
      <Growth way="Breach" text="突破" />
      <group id="gpSuit" flow="column" gap={8} width={ROOM}>
        <group width={ROOM} height={56}>
          <label id="lbSuitName" {...titled} size={30} textColor={tint.umber} left={8} verticalCenter={0} />
          <list id="lsSuitPiece" flow="row" gap={4} right={0} verticalCenter={0} />
        </group>
        <list id="lsSuit" gap={8} />
      </group>
    </group>
    <group flow="row" gap={32} horizontalCenter={0} bottom={36}>
      <button id="btnTakeOff" skin="BtnBlue" text="卸下" />
      <button id="btnChange" skin="BtnGreen" text="更换" />
    </group>
    <Close id="bnClose" />
  </skin>
);

/** A piece to look at, with all pieces of its suit. Code makes the panel as high as its content. */
export const h2PanelArmorDetails = (
  <skin width={704} height={960}>
    <Sheet lit />
    <Title text="装备详情" />
    <group id="gpContent" flow="column" gap={16} x={56} y={84}>
      <group width={ROOM} height={168}>
        <hero2:h2WidgetArmor id="widgetArmor" left={8} top={8} scaleX={1.2} scaleY={1.2} />
        <group flow="row" gap={12} align="center" height={48} left={168} top={0}>
          <label id="lbName" {...titled} size={34} maxWidth={300} {...oneLine} />
          <image id="imRare" height={36} width={84} />
        </group>
        <misc:WidgetHeroStar id="widgetStar" scaleX={0.7} scaleY={0.7} right={8} top={64} />
        <group id="gpProp" flow="column" gap={4} left={168} top={56}>
          <Line />
          <Line />
          <Line />
        </group>
      </group>
      <group id="gpSuit" flow="column" gap={12} width={ROOM}>
        <label id="lbSuitName" {...titled} size={30} textColor={tint.umber} />
        <list id="lsPiece" flow="row" gap={4} />
        <list id="lsSuit" gap={8} />
      </group>
    </group>
    <Close />
  </skin>
);

export const WidgetArmorDetail = (
  <skin width={95} height={172}>
    <group id="gpContent" width={92} height={92} horizontalCenter={0} top={8}>
      <image id="imFrame" {...filling} />
      <image id="imIcon" width={76} height={76} {...centred} />
      <Crest cell={92} />
    </group>
    <group id="gpSuitMc" horizontalCenter={0} y={54} scaleX={0.82} scaleY={0.82} />
    <label id="lbName" size={22} align="center" width={88} wrap horizontalCenter={0} top={106} />
  </skin>
);

/** A set has come alive. What it brings is a grid of gains (`gpAttr`, with its first line) or a row for each step. */
export const PanelEquipSuit = (
  <skin width={704}>
    <Sheet lit />
    <Title id="lbTitle" />
    <group flow="column" align="center" gap={20} paddingTop={92} paddingBottom={40} width={704}>
      <group id="gpAttr" flow="tiles" columns={3} gapX={32} gapY={12}>
        <label size={28} bold textColor={tint.umber} />
      </group>
      <group id="gpRunicAttr" flow="column" gap={8} />
      <label id="lbCd" size={24} textColor={tint.hide} />
    </group>
  </skin>
);
