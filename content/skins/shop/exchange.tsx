import { outlined, tint } from '../shared/styles.ts';

/** Floats up over the page of exchanges. */
export const WidgetExchangeToast = (
  <skin height={48}>
    <image source="toast_png" left={-48} right={-48} top={0} bottom={0} />
    <group flow="row" gap={8} align="center" height={48}>
      <image id="imIcon" width={40} height={40} />
      <label id="lbReward" {...outlined} size={28} textColor={tint.paper} />
      <bitmapLabel id="lbCrit" font="font_battle_yellow_fx1_fnt" size={44} />
    </group>
  </skin>
);
