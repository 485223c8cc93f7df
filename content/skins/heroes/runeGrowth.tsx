/** A rune in the workshop: it lies on paper, and below it is what makes it grow. */
import { Bar, Close, Crest, Sheet } from '../shared/kit.tsx';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

const ROOM = 656;
const CELL = 112;

/** A rune or another thing in its frame. */
const Cell = () => (
  <>
    <image id="imFrame" {...filling} />
    <image id="imIcon" width={88} height={88} {...centred} />
    <Crest cell={CELL} />
  </>
);

const Mark = ({ id, label }: { id: string; label: string }) => (
  <group id={id} left={0} top={0} width={64} height={34}>
    <image source="mark-count_png" {...filling} />
    <label id={label} {...titled} size={22} textColor={tint.paper} {...centred} />
  </group>
);

export const PanelRunicGrow = (
  <skin width={752} height={1184}>
    <Sheet />
    <tabBar id="tabBars" gap={16} horizontalCenter={0} top={48} />
    <group width={ROOM} height={160} horizontalCenter={0} top={148}>
      <image source="slip_png" {...filling} />
      <group width={CELL} height={CELL} left={32} verticalCenter={0}>
        <image id="imIcon" {...filling} />
        <Mark id="gpGrade" label="lbGradeN" />
        <group id="gpMc1" {...centred} />
        <group id="gpMc2" {...centred} />
      </group>
      <label id="lbName" {...titled} size={34} maxWidth={264} {...oneLine} left={172} top={38} />
      <misc:WidgetHeroStar id="widgetStar" STAR_GAP={-5} scaleX={0.8} scaleY={0.8} left={172} top={92} />
      <button id="bnReplace" skin="BtnBlueS" text="更换" right={32} verticalCenter={0} />
    </group>
    <viewStack id="viewStack" width={ROOM} horizontalCenter={0} top={328} bottom={56} />
    <Close id="bnClose" />
  </skin>
);

const SIDE = 296;

export const TabRunicUpgrade = (
  <skin>
    <group width={SIDE} height={108} left={0}>
      <label id="blALevel" {...titled} size={30} textColor={tint.paper} horizontalCenter={0} top={0} />
      <hero2:WidgetAttribute id="gpAProperty" bottom={0} />
    </group>
    <image source="onward_png" width={54} height={36} horizontalCenter={0} top={60} />
    <label id="blBLevel" {...titled} size={30} textColor={tint.lamp} horizontalCenter={180} top={0} />
    <group id="gpRight" width={SIDE} height={108} right={0}>
      <hero2:WidgetAttribute id="gpBProperty" bottom={0} />
    </group>
    <group width={SIDE} height={108} right={0}>
      <image id="imFull0" source="glow-gold_png" width={140} height={140} horizontalCenter={0} top={8} />
      <label
        id="lbFull2"
        text="满级"
        {...titled}
        {...outlined}
        size={36}
        textColor={tint.lamp}
        horizontalCenter={0}
        top={54}
      />
    </group>
    <Bar id="imProg2" next="imProg1" width={ROOM} height={44} top={124}>
      <label id="lbProg" {...outlined} size={24} textColor={tint.paper} {...centred} />
    </Bar>
    <label id="lbTips" size={24} textColor={tint.mist} maxWidth={400} {...oneLine} left={8} top={196} />
    <group flow="row" align="center" right={0} top={176} height={72}>
      <checkBox id="cbSelect" skin="Tick" />
      <label text="自动选择" size={26} textColor={tint.paper} />
    </group>
    <scroller left={0} right={0} top={256} bottom={108}>
      <list id="lsFood" flow="tiles" columns={5} gapX={20} gapY={20} padding={8} />
    </scroller>
    <label id="gpEmpty" text="没有可用的符文" size={28} textColor={tint.mist} horizontalCenter={0} top={420} />
    <button id="bnFrom" skin="BtnBlue" text="获取" left={48} bottom={8} />
    <button id="bnUpgrade" skin="BtnGreen" text="升级" right={48} bottom={8} />
    <image id="imYiman" source="YX-MJi_png" horizontalCenter={180} bottom={0} />
  </skin>
);

const Chosen = () => <misc:Brackets id="imSelect" left={-7} right={-7} top={-7} bottom={-7} />;

export const WidgetRunicUpgradeSelect = (
  <skin width={CELL} height={CELL}>
    <Cell />
    <group id="gpLevel" right={12} bottom={14}>
      <label id="lbLevel" {...outlined} size={24} textColor={tint.paper} />
    </group>
    <misc:WidgetHeroStar id="widgetStar" STAR_MODE={4} horizontalCenter={0} bottom={-12} />
    <Chosen />
  </skin>
);

export const TabRunicRank = (
  <skin>
    <hero2:WidgetAttribute id="gpSPropertyA" left={0} top={24} />
    <group id="gpNext" left={SIDE} right={0} top={24} height={60}>
      <image source="onward_png" width={54} height={36} left={5} verticalCenter={0} />
      <hero2:WidgetAttribute id="gpSPropertyB" right={0} />
    </group>
    <label id="lbFull" text="满阶" {...titled} size={32} textColor={tint.lamp} right={100} top={36} />
    <group left={0} right={0} top={120} height={288}>
      <image source="slip_png" {...filling} />
      <list id="lsStep" flow="row" gap={48} horizontalCenter={0} top={48} />
    </group>
    <label id="lbText" size={24} textColor={tint.mist} maxWidth={600} {...oneLine} horizontalCenter={0} top={432} />
    <label id="blStep" {...titled} size={32} textColor={tint.lamp} horizontalCenter={0} bottom={108} />
    <button id="bnStep" skin="BtnGreen" text="进阶" horizontalCenter={0} bottom={8} />
    <image id="imYiman" source="YX-MJi_png" horizontalCenter={0} bottom={0} />
  </skin>
);

export const WidgetRunicSelectItem = (
  <skin width={152} height={192}>
    <group width={CELL} height={CELL} horizontalCenter={0}>
      <Cell />
      <image id="imAdd" source="icon-plus_png" width={48} height={48} {...centred} />
    </group>
    <label id="lbName" size={24} maxWidth={152} {...oneLine} horizontalCenter={0} top={120} />
    <label id="lbCnt" {...titled} size={26} textColor={tint.umber} horizontalCenter={0} top={154} />
  </skin>
);

export const PanelRunicSelect = (
  <skin width={704} height={960}>
    <Sheet lit />
    <label id="lbText" {...titled} size={32} textColor={tint.umber} horizontalCenter={0} top={56} />
    <scroller id="Scroller" left={48} right={48} top={112} bottom={152}>
      <list id="lsItem" flow="tiles" columns={4} gapX={16} gapY={24} padding={12} />
    </scroller>
    <label id="gpEmpty" text="没有可用的符文" size={28} textColor={tint.hide} {...centred} />
    <button id="bnSure" skin="BtnGreen" text="确定" horizontalCenter={0} bottom={48} />
    <Close id="bnClose" />
  </skin>
);

export const WidgetRunicEx = (
  <skin width={128} height={184}>
    <group width={CELL} height={CELL} horizontalCenter={0}>
      <Cell />
      <group id="gpLevel" right={10} bottom={14}>
        <label id="lbLevel" {...outlined} size={22} textColor={tint.paper} />
      </group>
      <Mark id="gpRank" label="lbRank" />
      <misc:WidgetHeroStar id="widgetStar" STAR_MODE={4} horizontalCenter={0} bottom={-12} />
      <Chosen />
    </group>
    <label id="lbName" size={22} align="center" lineSpacing={0} maxWidth={128} horizontalCenter={0} top={CELL + 18} />
  </skin>
);
