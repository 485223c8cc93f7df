/** Gems: nine of them are set into a hero's breastplate, and four of a level melt into a better one. */
import { Close, Crest, Dot, Shade, Sheet, TabPlate, Title } from '../shared/kit.tsx';
import { centred, filling, oneLine, tint, titled } from '../shared/styles.ts';
import { Apron, Side, Stage } from './stage.tsx';

const CELL = 112;
const STEP = 144;
/** From the middle of the breastplate: five above, four below between them. */
const settings = [
  ...[-2, -1, 0, 1, 2].map((x) => [x * STEP, 92]),
  ...[-1.5, -0.5, 0.5, 1.5].map((x) => [x * STEP, 222]),
];

export const TabHerolGem = (
  <skin left={0} right={0} top={0} bottom={0}>
    <Stage />
    <group id="gpTop" left={0} right={0} top={0} height={280}>
      <Side id="btnBag" icon="icon-bag_png" text="宝石袋" x={14} y={164} />
      <Side id="btnCompound" icon="icon-hammer_png" text="合成" right={14} y={164} />
    </group>
    <Apron>
      <label id="lbScore" {...titled} size={30} textColor={tint.lamp} left={40} top={38} />
      <label id="lbDesc" size={26} textColor={tint.mist} maxWidth={420} {...oneLine} right={40} top={40} />
      {settings.map(([x, top], i) => (
        <gem:WidgetGemItem id={`slotItem${i + 1}`} horizontalCenter={x} top={top} />
      ))}
      <group left={56} right={56} bottom={16}>
        <gem:GemProperty id="gemProperty" left={0} right={0} />
      </group>
    </Apron>
  </skin>
);

export const WidgetGemItem = (
  <skin width={CELL} height={124}>
    <group width={CELL} height={CELL}>
      <image source="socket_png" {...filling} />
      <image id="btnAdd" source="icon-plus_png" width={48} height={48} {...centred} />
      <image id="imLock" source="icon-lock_png" width={44} height={44} {...centred} />
      <image id="imIcon" width={84} height={84} {...centred} />
      <Dot right={-4} top={-4} />
    </group>
    <group id="gpLevel" horizontalCenter={0} bottom={0} height={32}>
      <rect color={tint.ink} alpha={0.85} radius={16} {...filling} />
      <label id="lbLevel" size={22} textColor={tint.lamp} left={12} right={12} verticalCenter={0} />
    </group>
  </skin>
);

interface Value {
  id: string;
  name: string;
  icon: string;
  left?: number;
  right?: number;
  horizontalCenter?: number;
}

const Property = ({ id, name, icon, ...place }: Value) => (
  <group flow="row" gap={8} align="center" {...place}>
    <image source={icon} width={36} height={36} />
    <label text={name} size={24} textColor={tint.mist} />
    <label id={id} size={26} textColor={tint.paper} />
  </group>
);

/** Rates follow in a second part, where they are shown. */
export const GemProperty = (
  <skin>
    <group left={0} right={0} height={44}>
      <Property id="lbphyAtk" name="攻击" icon="W-YX-ICAT_png" left={0} />
      <Property id="lbhpMax" name="生命" icon="W-YX-ICHP_png" horizontalCenter={0} />
      <Property id="lbphyDef" name="防御" icon="W-YX-ICFY_png" right={0} />
    </group>
    <list id="lsRate" itemRenderer="gem.GemRateProperty" flow="tiles" columns={3} left={0} top={46} />
  </skin>
);

export const GemRateProperty = (
  <skin width={229} height={30}>
    <label id="lbName" size={22} textColor={tint.mist} maxWidth={136} {...oneLine} left={0} verticalCenter={0} />
    <label id="lbValue" size={22} textColor={tint.paper} right={28} verticalCenter={0} />
  </skin>
);

// Four become one

export const PanelGemCompound = (
  <skin width={752} height={1184}>
    <Sheet />
    <Title text="宝石合成" />
    <tabBar id="tabBar" gap={4} itemRenderer="gem.WidgetGemCompoundTab" horizontalCenter={0} top={72} />
    <scroller left={48} right={48} top={180} bottom={372}>
      <list id="lsGem" gap={8} padding={8} itemRenderer="gem.WidgetGemSelect" />
    </scroller>
    <Shade up left={48} right={48} bottom={372} />
    <group left={64} right={64} bottom={64} height={296}>
      <image source="slip_png" {...filling} />
      <group id="gpMaterial" {...filling}>
        <inventory:WidgetItemBase id="widgetItem" left={36} top={32} />
        <label id="lbName" {...titled} size={30} maxWidth={180} {...oneLine} left={184} top={46} />
        <label id="lbNeed" {...titled} size={34} left={184} top={98} />
        <group flow="row" gap={8} align="center" right={32} top={56}>
          <button id="bnSub" skin="BtnIcon" icon="icon-minus_png" />
          <group width={72} height={72}>
            <label id="lbCount" {...titled} size={40} textColor={tint.umber} {...centred} />
          </group>
          <button id="bnAdd" skin="BtnIcon" icon="icon-plus_png" />
        </group>
      </group>
      <group flow="row" gap={32} horizontalCenter={0} bottom={28}>
        <button id="bnBatch" skin="BtnBlue" text="全部合成" width={264} />
        <button id="bnOne" skin="BtnGreen" text="合成" width={264} />
      </group>
    </group>
    <Close id="bnClose" />
  </skin>
);

const KindName = ({ id, lit }: { id: string; lit?: boolean }) => (
  <label
    id={id}
    {...titled}
    only={[lit ? 'selected' : 'up']}
    size={26}
    textColor={lit ? tint.umber : tint.paper}
    maxWidth={96}
    {...oneLine}
    left={52}
    verticalCenter={0}
  />
);

/** One of the two names is lit while the kind is chosen. */
export const WidgetGemCompoundTab = (
  <skin width={164} height={84}>
    <TabPlate top={8} />
    <group left={0} right={0} top={8} bottom={0}>
      <image id="imIcon" width={40} height={40} left={10} verticalCenter={0} />
      <KindName id="lbName" />
      <KindName id="lbName2" lit />
    </group>
    <Dot right={-4} top={0} />
  </skin>
);

export const WidgetGemSelect = (
  <skin width={640} height={120}>
    <image source="row-lit_png" {...filling} />
    <image source="selected_png" only={['selected']} left={-8} right={-8} top={-8} bottom={-8} />
    <group width={92} height={92} left={20} verticalCenter={0}>
      <image id="imFrame" {...filling} />
      <image id="imIcon" width={76} height={76} {...centred} />
      <Crest cell={92} />
    </group>
    {/* English names have small letters: the label is larger than its size says */}
    <label
      id="lbName"
      {...titled}
      size={20}
      maxWidth={146}
      {...oneLine}
      scaleX={1.5}
      scaleY={1.5}
      left={132}
      top={20}
    />
    <label id="lbLevel" size={24} textColor={tint.hide} left={132} bottom={22} />
    <label id="lbProp" size={26} textColor={tint.umber} maxWidth={250} {...oneLine} right={32} top={24} />
    <label id="lbAllProp" size={24} textColor={tint.hide} maxWidth={250} {...oneLine} right={32} bottom={22} />
    <Dot right={0} top={0} />
  </skin>
);
