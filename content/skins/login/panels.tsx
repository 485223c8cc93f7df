import { Close, Field, Question, Sheet, Title } from '../shared/kit.tsx';

/** A document on paper. Its text is set by fonts that are there before the tables. */
const Paper = () => (
  <scroller left={64} right={64} top={88} bottom={144}>
    <kstd:TextArea id="taAnnounce" defFont={11} />
  </scroller>
);

export const PanelAlertServ = (
  <Question titleId="lbTitle" wordsId="lbContent">
    <button id="btnFeedback" skin="BtnBlueS" text="反馈" />
    <button id="btnNotice" skin="BtnBlueS" text="公告" />
    <button id="bnOk" skin="BtnYellowS" />
  </Question>
);

export const PanelLoginNotice = (
  <skin width={704} height={880}>
    <Sheet lit />
    <Title text="公告" />
    <Paper />
    <button id="btnOK" skin="BtnGreen" text="知道了" horizontalCenter={0} bottom={48} />
    <Close id="bnClose" />
  </skin>
);

export const PanelCensorRegisterNotice = (
  <skin width={704} height={880}>
    <Sheet lit />
    <Title id="lbTitle" />
    <Paper />
    <Close id="bnClose" />
  </skin>
);

export const PanelCensorAlert = (
  <Question title="提示" wordsId="lbTips">
    <button id="btnComfirm" skin="BtnGreen" text="确定" />
  </Question>
);

export const PanelLoginAccount = (
  <skin width={640} height={456}>
    <Sheet lit />
    <Title text="登录账号" />
    <group flow="column" gap={16} horizontalCenter={0} top={88}>
      <Field id="edAccount" prompt="玩家ID" />
      <Field id="edPassword" prompt="密码，没有可不填" password />
    </group>
    <button id="btnLogin" skin="BtnGreen" text="确定" horizontalCenter={0} bottom={52} />
  </skin>
);
