import { outlined, tint } from '../shared/styles.ts';

const WIDTH = 600;

/** A bar whose end glows. */
const Bar = ({ n, fill, height }: { n: 1 | 2; fill: string; height: number }) => (
  <group id={`gpProgress${n}`} width={WIDTH} height={height + 44}>
    <label id={`lbProgress${n}`} {...outlined} size={24} textColor={tint.paper} horizontalCenter={0} top={0} />
    <image source="bar-track_png" left={-4} right={-4} bottom={-4} height={height + 8} />
    <group left={0} right={0} bottom={0} height={height}>
      <image id={`imProgress${n}`} source={fill} width={WIDTH} height={height} />
      <image
        id={`imThumb${n}`}
        source="lamp-gold_png"
        width={72}
        height={72}
        anchorX={36}
        anchorY={36}
        y={height / 2}
      />
    </group>
  </group>
);

export const PanelLoading = (
  <skin>
    <image source="loading_jpg" horizontalCenter={0} verticalCenter={0} />
    <group left={0} right={0} bottom={88} flow="column" align="center" gap={24}>
      <image id="imVip" />
      <Bar n={1} fill="bar-fill-gold_png" height={28} />
      <Bar n={2} fill="bar-fill-jade_png" height={16} />
      <label
        id="lbTips"
        {...outlined}
        size={24}
        textColor={tint.mist}
        wrap
        align="center"
        lineSpacing={8}
        width={640}
      />
    </group>
  </skin>
);
