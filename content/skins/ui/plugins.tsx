import { outlined, tint } from '../shared/styles.ts';

/** As wide as its words; the tail points to what it speaks of. */
const Bubble = ({ source }: { source: string }) => (
  <skin height={88}>
    <image source={source} left={0} right={0} top={0} bottom={0} />
    <label id="lbText" size={24} textColor={tint.umber} wrap={false} left={32} right={32} top={18} />
  </skin>
);

export const WidgetEntryHover = <Bubble source="speech-bubble_png" />;
export const WidgetEntryHover2 = <Bubble source="speech-bubble-right_png" />;

export const WidgetSkip = (
  <skin width={160} height={156}>
    <button id="bnSkip" skin="BtnRound" icon="icon-skip_png" text="跳过" horizontalCenter={0} top={0} />
    <label id="lbSkipCondition" size={22} {...outlined} textColor={tint.lamp} horizontalCenter={0} bottom={0} />
    <group id="gpCost" flow="row" gap={4} align="center" horizontalCenter={0} bottom={0}>
      <image source="icon-ticket_png" width={36} height={36} />
      <label text="1" size={24} {...outlined} />
    </group>
  </skin>
);
