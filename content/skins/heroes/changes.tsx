/** What has just grown floats over whatever shows, and passes by itself. */
import { centred, filling, outlined, tint, titled } from '../shared/styles.ts';

export const PanelPowerChange = (
  <skin>
    <group id="mainGp" width={800} height={120} horizontalCenter={0} verticalCenter={-230}>
      <group id="gpMc" {...centred} />
      <bitmapLabel id="blAdd" font="font_battle_yellow_fx1_fnt" size={96} letterSpacing={-14} {...centred} />
    </group>
  </skin>
);

/** A strip unrolls, and its words stay a little longer than it does. */
const Gain = () => (
  <group width={270} height={52}>
    <image source="hero-shelf_png" {...filling} />
    <label {...titled} {...outlined} size={32} textColor={tint.lamp} {...centred} />
  </group>
);

export const PanelAttrChange = (
  <skin>
    <group id="gpAttr" flow="column" gap={8} align="center" horizontalCenter={0} verticalCenter={-60}>
      <Gain />
      <Gain />
      <Gain />
    </group>
  </skin>
);
