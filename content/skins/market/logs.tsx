/** Who has won what, day by day. */
import { Close, LogDate, LogWords, Sheet, Title } from '../shared/kit.tsx';
import { tint } from '../shared/styles.ts';

export const PanelRecruitActivityLog = (
  <skin width={704} height={960}>
    <Sheet lit />
    <Title id="lbTitle" text="获奖记录" />
    <scroller left={56} right={56} top={80} bottom={56} only={['normal']}>
      <list id="lsCom" gap={8} align="stretch" />
    </scroller>
    <group horizontalCenter={0} verticalCenter={0} flow="column" gap={16} align="center" only={['empty']}>
      <image source="icon-scroll_png" width={120} height={120} alpha={0.5} />
      <label text="暂时没有记录" size={26} textColor={tint.hide} />
    </group>
    <Close id="bnClose" />
  </skin>
);

/** Words take dark tints from code: they lie on paper. */
export const WidgetRecruitActivityLogItem = (
  <skin>
    <LogDate />
    <group id="goLog" left={0} right={0}>
      <rect color={tint.hide} alpha={0.14} left={0} right={0} top={0} bottom={0} height={0} />
      <LogWords />
    </group>
  </skin>
);
