/** The settings, the announcement with its reward, and what a gift code brings. */
import { Close, Dot, Row, Sheet, Title } from '../shared/kit.tsx';
import { tint, titled } from '../shared/styles.ts';

const filling = { left: 0, right: 0, top: 0, bottom: 0 };
const WIDTH = 736;
const ROOM = 640;

type Inside = ReturnType<typeof Row> | Inside[];

/** A line with its name on the left and something to see or tap on the right. The panel is 80 lower without it. */
const Line = ({ id, text, children }: { id?: string; text?: string; children?: Inside }) => (
  <group id={id} width={ROOM} height={72}>
    <Row />
    <label text={text} size={26} textColor={tint.mist} maxWidth={360} shrink left={32} verticalCenter={0} />
    {children}
  </group>
);

const Value = ({ id, right = 32 }: { id: string; right?: number }) => (
  <label id={id} size={28} textColor={tint.paper} maxWidth={360} shrink right={right} verticalCenter={0} />
);

const Act = ({ id, text, width = 152 }: { id: string; text: string; width?: number }) => (
  <button id={id} skin="BtnBlueS" text={text} width={width} right={4} verticalCenter={0} />
);

const Choice = ({ id, text }: { id: string; text: string }) => (
  <Line text={text}>
    <checkBox id={id} skin="Switch" right={20} verticalCenter={0} />
  </Line>
);

/** A code to type in, and the button that redeems it. */
const Code = ({ id, field, prompt, button }: { id: string; field: string; prompt?: string; button: Inside }) => (
  <group id={id} width={ROOM} height={72}>
    <image source="input_png" left={0} right={164} top={0} bottom={0} />
    <textInput
      id={field}
      prompt={prompt}
      size={28}
      textColor={tint.paper}
      promptColor={tint.slate}
      left={32}
      right={188}
      top={4}
      bottom={4}
    />
    {button}
  </group>
);

/** Opens over the settings. */
const Languages = () => (
  <group id="gpLanguage" {...filling} visible={false}>
    <rect color={tint.ink} alpha={0.8} left={16} right={16} top={16} bottom={16} />
    <group width={480} horizontalCenter={0} verticalCenter={0}>
      <Sheet lit />
      <scroller left={64} right={64} top={72} bottom={64} maxHeight={560}>
        <list id="lsLanguage" gap={8} align="stretch" />
      </scroller>
    </group>
  </group>
);

const Identity = () => (
  <group flow="column" gap={8}>
    <Line text="区服">
      <Value id="lbArea" />
    </Line>
    <Line text="编号">
      <Value id="lbMyId" right={176} />
      <Act id="bnCopy" text="复制" />
    </Line>
    <Choice id="imSelectMusic" text="音乐" />
    <Choice id="imSelectEffect" text="音效" />
    <Choice id="imSelectShop" text="商城刷新前先问我" />
    <Choice id="imSelectClear" text="清爽模式" />
  </group>
);

const Language = () => (
  <Line id="gpLan" text="语言">
    <Value id="lbLanguage" right={176} />
    <Act id="bnChangeLanguage" text="更换" />
  </Line>
);

const GiftCode = () => (
  <Code
    id="gpActiveCode"
    field="etKeyCode"
    button={<button id="bnConvert" skin="BtnGreenS" text="兑换" width={152} right={0} />}
  />
);

const Settings = ({ rows }: { rows: number }) => (
  <skin width={WIDTH} height={176 + 80 * rows}>
    <Sheet />
    <Title text="设置" />
    <group flow="column" gap={8} horizontalCenter={0} top={80}>
      <Identity />
      <Language />
      <GiftCode />
      <Code
        id="gpMobile"
        field="etMobile"
        prompt="手机礼包码"
        button={<button id="bnClaimMobile" skin="BtnBlueS" text="领取" width={152} right={0} />}
      />
      <Line id="gpFreeBack" text="客服">
        <Act id="bnSuggest" text="留言" />
        <Dot id="imDotSuggest" right={2} top={0} />
      </Line>
      <Line text="公告">
        <Act id="imAnnounce" text="查看" />
        <Dot right={2} top={0} />
      </Line>
      <Line id="gpAccount" text="账号">
        <Act id="bnLogout" text="退出" />
      </Line>
    </group>
    <label id="lbContact" size={24} textColor={tint.mist} maxWidth={560} shrink horizontalCenter={0} bottom={44} />
    <group id="gpLog" flow="row" gap={16} align="center" left={24} bottom={-88}>
      <label text="日志" size={26} textColor={tint.mist} />
      <checkBox id="cbLog" skin="Switch" />
    </group>
    <Close id="bnClose" />
    <Languages />
  </skin>
);

export const PanelSetting = <Settings rows={12} />;
/** It has no gift codes for phones. */
export const PanelSetting_en = <Settings rows={11} />;

export const PanelSettingKorea = (
  <skin width={WIDTH} height={1232}>
    <Sheet />
    <Title text="设置" />
    <group flow="column" gap={8} horizontalCenter={0} top={80}>
      <Identity />
      <Language />
      <GiftCode />
      <Line id="gpFreeBack" text="客服">
        <Act id="btnSugguest" text="留言" />
      </Line>
      <Line text="公告">
        <Act id="btnNotice" text="查看" />
      </Line>
      <Line id="gpAccount" text="账号">
        <Act id="btnAccount" text="退出" />
      </Line>
      <group flow="row" gap={16}>
        <button id="btnBindGoogle" skin="BtnBlueS" text="Google" width={152} />
        <button id="btnBindApple" skin="BtnBlueS" text="Apple" width={152} />
        <button id="btnBindNaver" skin="BtnBlueS" text="Naver" width={152} />
        <button id="btnCafe" skin="BtnBlueS" text="Cafe" width={152} />
      </group>
    </group>
    <button id="gpInput" skin="BtnIcon" icon="icon-edit_png" left={-8} top={640} />
    <Close id="bnClose" />
    <Languages />
  </skin>
);

export const IrLanguage = (
  <skin width={352} height={72}>
    <image id="imgBg" source="tab-selected_png" {...filling} />
    <label id="lbLanguage" {...titled} size={30} textColor={tint.umber} left={40} verticalCenter={0} />
    <image id="imgTick" source="icon-check_png" width={48} height={48} right={24} verticalCenter={0} />
  </skin>
);

export const PanelAnnounce = (
  <skin width={704} height={1120}>
    <Sheet lit />
    <Title text="公告" />
    <scroller left={64} right={64} top={88} bottom={400}>
      <kstd:TextArea id="taAnnounce" defFont={11} />
    </scroller>
    <label id="lbTips" size={26} textColor={tint.hide} maxWidth={560} shrink horizontalCenter={0} bottom={336} />
    <list id="lsReward" flow="row" gap={16} horizontalCenter={0} bottom={176} />
    <group width={240} height={84} horizontalCenter={0} bottom={56}>
      <button id="bnClaim" skin="BtnGreen" text="领取" />
      <image id="imClaimed" source="SDDL-YLQ_png" horizontalCenter={0} verticalCenter={0} />
      <Dot />
    </group>
    <Close id="bnClose" />
  </skin>
);

export const PanelSettingBox = (
  <skin width={640} height={480}>
    <Sheet lit />
    <Title text="礼包" />
    <label id="lbText" size={28} textColor={tint.umber} maxWidth={512} shrink horizontalCenter={0} top={88} />
    <list id="lsReward" flow="row" gap={16} horizontalCenter={0} top={152} />
    <button id="bnSure" skin="BtnGreen" text="确定" horizontalCenter={0} bottom={56} />
    <Close id="bnClose" />
  </skin>
);
