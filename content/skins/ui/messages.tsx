import { Close, Sheet, Title } from '../shared/kit.tsx';
import { outlined, tint } from '../shared/styles.ts';

export const WidgetToast = (
  // as high as the step by which a new toast moves the earlier ones
  <skin height={40}>
    <image source="toast_png" left={-56} right={-56} top={4} bottom={4} />
    <label id="lbText" size={20} textColor={tint.lamp} wrap={false} horizontalCenter={0} verticalCenter={0} />
  </skin>
);

export const PanelAlert = (
  <skin width={640} height={420}>
    <Sheet lit />
    <Title id="lbTitle" />
    <group left={56} right={56} top={84} bottom={148}>
      <label
        id="lbContent"
        size={28}
        textColor={tint.umber}
        wrap
        align="center"
        lineSpacing={8}
        percentWidth={100}
        verticalCenter={0}
      />
    </group>
    <group flow="row" gap={32} horizontalCenter={0} bottom={48}>
      <button id="bnCancel" skin="BtnBlue" />
      <button id="bnOk" skin="BtnGreen" />
    </group>
    <label id="lbTime" size={22} textColor={tint.hide} horizontalCenter={0} bottom={18} />
    <Close id="bnClose" />
  </skin>
);

export const WidgetLoad = (
  <skin>
    <group width={160} height={160} horizontalCenter={0} verticalCenter={0}>
      <image id="imgSpin" source="icon-refresh_png" width={120} height={120} anchorX={60} anchorY={60} x={80} y={80} />
      <label id="lbProgress" size={26} {...outlined} horizontalCenter={0} bottom={-20} />
    </group>
  </skin>
);

export const PanelAdvAlert = (
  <skin width={640} height={380}>
    <Sheet lit />
    <label
      id="lbTips"
      size={28}
      textColor={tint.umber}
      wrap
      align="center"
      lineSpacing={8}
      left={72}
      right={72}
      top={88}
    />
    <button id="btnAdv" skin="BtnGreen" text="观看" icon="icon-play_png" horizontalCenter={0} bottom={48} />
    <Close id="bnClose" />
  </skin>
);
