import { Close, Sheet, Title } from '../shared/kit.tsx';
import { tint } from '../shared/styles.ts';

type Inside = ReturnType<typeof Title> | Inside[];

interface Window {
  title?: string;
  titleId?: string;
  /** below what it holds: texts keep clear of the corners */
  room?: number;
  children: Inside;
}

/** A window as high as what it holds. */
const Fitted = ({ title, titleId, room = 56, children }: Window) => (
  <skin width={704}>
    <group height={280} />
    <Sheet lit />
    <Title id={titleId} text={title} />
    <group
      flow="column"
      align="center"
      gap={32}
      paddingTop={88}
      paddingBottom={room}
      left={0}
      right={0}
      verticalCenter={0}
    >
      {children}
    </group>
    <Close id="bnClose" />
  </skin>
);

/** Long texts scroll. */
const Rules = () => (
  <scroller width={576} maxHeight={800}>
    <group>
      <label id="lbCom" size={26} textColor={tint.umber} wrap lineSpacing={12} width={576} />
    </group>
  </scroller>
);

export const PanelRule = (
  <Fitted title="规则" room={96}>
    <Rules />
  </Fitted>
);

export const PanelRuleTitle = (
  <Fitted titleId="lbTitle">
    <Rules />
    <button id="bnOk" skin="BtnGreen" text="确定" />
  </Fitted>
);

export const PanelBox = (
  <Fitted title="宝箱" titleId="lbTitle">
    <label id="lbTips" size={26} textColor={tint.umber} wrap align="center" lineSpacing={8} width={560} />
    <scroller width={576} maxHeight={400}>
      <list id="lsBoxReward" flow="tiles" columns={4} gap={16} justify="center" />
    </scroller>
    <group width={200} height={64}>
      <image id="imClaimed" source="SDDL-YLQ_png" horizontalCenter={0} verticalCenter={0} />
      <image id="imNoClaim" source="SDDL-WDC_png" horizontalCenter={0} verticalCenter={0} />
    </group>
  </Fitted>
);

const Amount = ({ id }: { id: string }) => (
  <group flow="row" gap={8} align="center">
    <image source="icon-diamond_png" width={40} height={40} />
    <label id={id} size={26} textColor={tint.paper} />
  </group>
);

export const WidgetPrice = (
  <skin height={56}>
    <group flow="row" gap={24} verticalCenter={0}>
      <Amount id="lbCost1" />
      <Amount id="lbCost2" />
    </group>
  </skin>
);

export const WidgetText = (
  <skin width={560}>
    <label id="lbTx" size={26} textColor={tint.paper} wrap lineSpacing={8} percentWidth={100} />
  </skin>
);

export const WidgetText1 = (
  <skin width={560}>
    <label id="lbText" size={26} textColor={tint.paper} wrap lineSpacing={8} percentWidth={100} />
  </skin>
);

const Resource = ({ icon, text }: { icon: string; text: string }) => (
  <skin height={56}>
    <group flow="row" gap={8} align="center" verticalCenter={0}>
      <image source={`icon-${icon}_png`} width={48} height={48} />
      <label text={text} size={26} textColor={tint.paper} />
    </group>
  </skin>
);

export const WidgetRes1 = <Resource icon="diamond" text="元宝" />;
export const WidgetRes2 = <Resource icon="gold" text="金币" />;
export const WidgetRes3 = <Resource icon="ticket" text="招贤令" />;
