/** Fights for treasures. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { filling, oneLine, tint } from '../shared/styles.ts';
import { Name } from '../social/parts.tsx';

export const PanelWintreasureLog = (
  <skin width={736} height={1040}>
    <Sheet lit />
    <Title text="夺宝战报" />
    <scroller left={40} right={40} top={84} bottom={56}>
      <list id="lsLog" gap={8} align="stretch" />
    </scroller>
    <label id="lbTips" text="还没有夺过宝" size={28} textColor={tint.hide} horizontalCenter={0} verticalCenter={0} />
    <Close id="bnClose" />
  </skin>
);

export const WidgetWintreasureLog = (
  <skin width={656} height={136}>
    <image id="imBg" {...filling} />
    <image source="cell-5_png" width={96} height={96} left={24} verticalCenter={0} />
    <image id="imAvatar" width={88} height={88} left={28} verticalCenter={0} />
    <Name room={220} left={144} top={24} />
    <group flow="row" gap={4} left={144} bottom={28}>
      <label text="Lv." size={24} textColor={tint.lamp} />
      <label id="lbLevel" size={24} textColor={tint.lamp} />
      <group width={12} height={8} />
      <label id="lbPower" size={24} textColor={tint.mist} maxWidth={240} {...oneLine} />
    </group>
    <image id="imResultBg" right={28} verticalCenter={0} />
  </skin>
);
