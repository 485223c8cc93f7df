import { Close, Sheet, Title, Words } from '../shared/kit.tsx';
import { outlined, tint } from '../shared/styles.ts';

export const WidgetToast = (
  // as high as the step by which a new toast moves the earlier ones
  <skin height={40}>
    <image source="toast_png" left={-56} right={-56} top={4} bottom={4} />
    <label
      id="lbText"
      size={25}
      scaleX={0.8}
      scaleY={0.8}
      textColor={tint.lamp}
      maxWidth={600}
      wrap={false}
      shrink
      horizontalCenter={0}
      verticalCenter={0}
    />
  </skin>
);

export const PanelAlert = (
  <skin width={640} height={420}>
    <Sheet lit />
    <Title id="lbTitle" />
    <Words id="lbContent" bottom={168} />
    <label id="lbTime" size={24} textColor={tint.hide} horizontalCenter={0} bottom={136} />
    <group flow="row" gap={32} horizontalCenter={0} bottom={48}>
      <button id="bnCancel" skin="BtnBlue" />
      <button id="bnOk" skin="BtnGreen" />
    </group>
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
    <Words id="lbTips" top={56} />
    <button id="btnAdv" skin="BtnGreen" text="观看" icon="icon-play_png" horizontalCenter={0} bottom={48} />
    <Close id="bnClose" />
  </skin>
);
