/** Pages that sell something for many days: what it brings stands below, a row for each day or goal. */
import { Bought, Capsule } from '../shared/kit.tsx';
import { centred, filling, tint } from '../shared/styles.ts';
import { Edges, HEAD } from './event.tsx';

export const WidgetRebate35 = (
  <skin width={800} height={1132}>
    <group id="gp" {...filling}>
      <image id="imBanner" source="event-campaign_png" left={0} right={0} top={0} />
      <Edges />
      <image source="hem_png" left={0} right={0} top={HEAD - 28} />
      <image id="imTitle" source="TGJJ-BTRT_png" left={40} top={80} />
      <button id="bnHelp" skin="BtnIcon" icon="icon-info_png" right={24} top={76} />
      <Capsule id="gpDay" height={48} left={40} top={172}>
        <image source="icon-clock_png" width={36} height={36} />
        <label id="lbDay" size={24} textColor={tint.lamp} />
      </Capsule>
      <group left={40} top={240} width={240} height={84}>
        <button id="bnBuy" skin="BtnYellow1" />
        <Bought id="imBuyed" {...centred} />
      </group>
      <scroller id="sc" left={48} right={48} top={HEAD + 12} bottom={8}>
        <list id="ls" gap={8} paddingTop={8} paddingBottom={16} align="stretch" />
      </scroller>
    </group>
  </skin>
);
