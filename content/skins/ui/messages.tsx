import { Question } from '../shared/kit.tsx';
import { centred, filling, outlined, tint } from '../shared/styles.ts';

/**
 * Shown a quarter larger than it is drawn here; the letters are scaled back, so that they stay sharp. The room below it keeps
 * it above the title of an alert.
 */
export const WidgetToast = (
  <skin>
    <group id="gpPlate" horizontalCenter={0} bottom={184}>
      <group width={360} height={68} />
      <image source="toast-plate_png" {...filling} width={0} height={0} />
      <image source="toast-curl_png" left={24} verticalCenter={0} />
      <image source="toast-curl_png" right={48} verticalCenter={0} scaleX={-1} />
      <group flow="column" paddingLeft={60} paddingRight={60} paddingTop={14} paddingBottom={14} {...centred}>
        <label
          id="lbText"
          size={28}
          scaleX={0.8}
          scaleY={0.8}
          textColor={tint.paper}
          maxWidth={600}
          wrap
          align="center"
          lineSpacing={4}
        />
      </group>
    </group>
  </skin>
);

export const PanelAlert = (
  <Question
    titleId="lbTitle"
    wordsId="lbContent"
    note={
      <group id="gpTime" flow="row" gap={8} align="center">
        <image source="icon-clock_png" width={36} height={36} />
        <label id="lbTime" size={26} textColor={tint.hide} />
      </group>
    }
  >
    <button id="bnCancel" skin="BtnBlue" width={216} />
    <button id="bnOk" skin="BtnGreen" width={216} />
  </Question>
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
  <Question title="提示" wordsId="lbTips">
    <button id="btnAdv" skin="BtnGreen" text="观看" icon="icon-play_png" />
  </Question>
);
