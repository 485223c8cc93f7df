import { Row } from '../shared/kit.tsx';
import { outlined, tint } from '../shared/styles.ts';

export const PanelGallery = (
  <skin>
    <image source="chart_jpg" left={0} right={0} top={0} bottom={0} />
    <scroller left={48} right={48} top={128} bottom={24}>
      <list id="lsSample" gap={8} align="stretch" />
    </scroller>
    <button id="btnBack" skin="BtnBack" left={24} top={24} />
  </skin>
);

export const IrSample = (
  <skin height={72}>
    <Row />
    <label id="lbName" size={24} textColor={tint.paper} shrink left={32} right={32} verticalCenter={0} />
  </skin>
);

export const PanelConsole = (
  <skin>
    <group id="gp_console" left={0} right={0} top={0} bottom={240}>
      <rect color={tint.line} alpha={0.8} left={0} right={0} top={0} bottom={0} />
      <scroller id="sc_log" left={0} right={0} top={8} bottom={8}>
        <group id="gp_log" flow="column" gap={4} />
      </scroller>
    </group>
    <group flow="row" gap={8} align="center" left={8} bottom={160}>
      <button id="bnLog" skin="BtnSmall" text="日志" width={104} />
      <button id="btn_clear" skin="BtnSmall" text="清空" width={104} />
      <button id="bnTest" skin="BtnSmall" text="测试" width={104} />
      <button id="bnFrame" skin="BtnSmall" text="帧率" width={104} />
      <group flow="column" gap={4}>
        <label id="lb_warn" size={24} textColor={0xffea00} {...outlined} />
        <label id="lb_error" size={24} textColor={0xff2121} {...outlined} />
      </group>
    </group>
  </skin>
);
