/** Many at once, and choosing those who begin anew or are taken apart. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { Stepper } from '../shared/stepper.tsx';
import { filling, tint, titled } from '../shared/styles.ts';
import { Price } from './parts.tsx';

export const PanelBatchCompound = (
  <skin width={704} height={1008}>
    <Sheet />
    <Title text="批量合成" />
    <tabBar id="tbName" itemRenderer="misc.ComTab" visible={false} />
    <label
      id="lbText"
      size={26}
      textColor={tint.mist}
      wrap
      align="center"
      lineSpacing={6}
      left={64}
      right={64}
      top={80}
    />
    <list id="tbType" gap={20} horizontalCenter={0} top={168} />
    <Stepper least="bnMin" horizontalCenter={0} bottom={244} />
    <Price bottom={160} />
    <button id="bnCom" skin="BtnGreen" text="合成" width={272} horizontalCenter={0} bottom={56} />
    <Close id="bnClose" />
  </skin>
);

export const WidgetCompoundType = (
  <skin width={560} height={84}>
    <image source="row-lit_png" {...filling} />
    <image source="selected_png" only={['selected']} left={-8} right={-8} top={-8} bottom={-8} />
    <label id="lbQUality" {...titled} size={32} textColor={tint.umber} left={40} verticalCenter={0} />
    <label id="lbHave" size={26} textColor={tint.umber} right={40} verticalCenter={0} />
  </skin>
);

/** Five cells side by side. */
const SMALL = { scaleX: 0.87, scaleY: 0.87 };
const ROOM = 624;

export const PanelReborn = (
  <skin width={752} height={1072}>
    <Sheet />
    <Title id="lbTitle" text="选择重生" />
    <group id="gp" left={0} right={0} top={76} bottom={300}>
      <group id="gpTab" left={0} right={0} top={0} height={92}>
        <tabBar id="lsTab" gap={8} itemRenderer="misc.ComTabShortIcon" horizontalCenter={4} top={0} />
      </group>
      <group id="gpFilter" left={0} right={0} top={0} height={84}>
        <misc:WidgetHeroCountyFiliter id="widgetFilter" horizontalCenter={0} top={0} />
        <group id="gpShowWear" width={400} height={72} left={56} top={4}>
          <image source="check-off_png" width={64} height={64} left={0} verticalCenter={0} />
          <image id="imgNoShoWear" source="check-on_png" width={64} height={64} left={0} verticalCenter={0} />
          <label text="只看闲置" size={26} textColor={tint.paper} left={76} verticalCenter={0} />
        </group>
      </group>
      <scroller id="scItem" width={ROOM + 24} horizontalCenter={0} top={92} bottom={0}>
        <list id="lsItem" flow="tiles" columns={5} gapX={16} gapY={20} padding={16} {...SMALL} />
      </scroller>
    </group>
    <group left={48} right={48} height={152} bottom={140}>
      <image source="row-lit_png" {...filling} />
      <scroller horizontal vertical={false} left={20} right={20} top={14} bottom={6}>
        <list id="lsSelect" flow="row" gap={4} scaleX={0.92} scaleY={0.92} />
      </scroller>
    </group>
    <label id="lbFree" size={24} textColor={tint.lamp} maxWidth={176} wrap left={72} bottom={66} />
    <label
      id="lbDesc"
      text="穿戴中的也可选"
      size={22}
      textColor={tint.mist}
      maxWidth={176}
      wrap
      align="right"
      right={72}
      bottom={66}
    />
    <button id="btnConfirm" skin="BtnGreen" text="确定" horizontalCenter={0} bottom={40} />
    <Close id="bnClose" />
  </skin>
);
