/** Stages that are too easy to be watched: one with each tap, and below it what they have brought. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { filling, oneLine, tint, titled } from '../shared/styles.ts';

export const PanelAdventureQuickChallenge = (
  <skin width={704} height={1000}>
    <Sheet />
    <Title text="连战" />
    <scroller id="sc" left={48} right={48} top={96} bottom={176}>
      <list id="lsSweep" flow="column" gap={0} paddingBottom={10} />
    </scroller>
    <label
      id="lbHint"
      text="守军远不如我的关卡，一点即过"
      size={28}
      textColor={tint.mist}
      align="center"
      lineSpacing={8}
      left={88}
      right={88}
      verticalCenter={-40}
    />
    <button id="bnHelp" skin="BtnBlueS" text="规则" width={160} left={56} bottom={64} />
    <button id="bnSweep" skin="BtnYellowL" text="挑战下一关" width={320} right={56} bottom={56} />
    <Close id="bnClose" />
  </skin>
);

export const WidgetAdventureQuickChallenge = (
  <skin width={608} height={170}>
    <group left={0} right={0} top={0} height={162}>
      <image id="imBg" {...filling} />
      <label id="lbName" {...titled} size={28} textColor={tint.lamp} {...oneLine} maxWidth={560} left={24} top={12} />
      <scroller horizontal vertical={false} left={20} right={20} top={52} height={108}>
        <list id="lsReward" flow="row" gap={8} scaleX={0.76} scaleY={0.76} />
      </scroller>
    </group>
  </skin>
);
