/** The star page of one hero, in a window of its own. */
import { Close } from '../shared/kit.tsx';
import { filling, tint } from '../shared/styles.ts';

const [WIDTH, HEIGHT] = [752, 1096];

export const PanelHeroUpRank = (
  <skin width={WIDTH} height={HEIGHT}>
    <rect color={tint.night} {...filling} />
    <group clipRect={{ x: 0, y: 0, width: WIDTH, height: HEIGHT }} {...filling}>
      <image id="imBg" source="W-YXJJ-BJ02_png" width={WIDTH} height={1504} top={-200} />
      <group id="gpContent" {...filling} />
    </group>
    <image source="rim-6_png" left={-6} right={-6} top={-6} bottom={-6} />
    <Close id="btnClose" />
  </skin>
);
