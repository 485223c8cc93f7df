/** The pot into which every stage drops a few diamonds, and the ladder of honours that opens it. */
import { Bar, Close, Sheet, Title } from '../shared/kit.tsx';
import { oneLine, tint, titled } from '../shared/styles.ts';

export const PanelStageDiamond = (
  <skin width={640} height={800}>
    <Sheet lit />
    <group width={600} height={400} horizontalCenter={0} top={40}>
      <image source="rays_png" width={560} height={560} horizontalCenter={0} verticalCenter={0} alpha={0.35} />
      <image source="icon-chest-4_png" width={220} height={220} horizontalCenter={0} verticalCenter={0} />
    </group>
    <group flow="row" gap={12} align="center" horizontalCenter={0} top={400} height={72}>
      <image source="icon-diamond_png" width={60} height={60} />
      <label id="lbGoldCount" {...titled} size={60} textColor={tint.umber} />
    </group>
    <group left={48} right={48} top={500} height={72}>
      <image id="imVip" width={72} height={72} left={0} verticalCenter={0} />
      <Bar id="imProgress" width={376} horizontalCenter={0} verticalCenter={0} labelId="lbProgress" />
      <image id="imVipNext" width={72} height={72} right={0} verticalCenter={0} />
    </group>
    <label id="lbMore" size={26} textColor={tint.hide} {...oneLine} maxWidth={520} horizontalCenter={0} top={588} />
    <button id="btnRecharge" skin="BtnYellowL" text="前往充值" width={360} horizontalCenter={0} bottom={72} />
    <Title text="通关宝罐" />
    <Close id="btnClose" />
  </skin>
);
