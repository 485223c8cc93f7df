/** What the screens share on which spare things are given up: five places, a price, a row of chosen ones. */
import type { JSX } from '#skin/jsx-runtime';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

type Inside = JSX.Element | JSX.Element[];

const CELL = 128;

/** A place that can be filled, and emptied again. Code draws what lies in it. */
const Place = ({ n, x, y }: { n: number; x: number; y: number }) => (
  <group x={x - CELL / 2} y={y - CELL / 2} width={CELL} height={CELL}>
    <group id={`bn${n}`} {...filling}>
      <image source="socket_png" {...filling} />
      <image source="icon-plus_png" width={56} height={56} {...centred} />
      <group id={`gpIcon${n}`} {...filling}>
        <image id={`imFrame${n}`} {...filling} />
        <image id={`imIcon${n}`} left={10} right={10} top={10} bottom={10} />
        <group id={`lvBk${n}`} left={10} right={10} bottom={10} height={30} visible={false}>
          <rect color={tint.ink} alpha={0.75} {...filling} />
        </group>
        <label
          id={`blLevel${n}`}
          {...outlined}
          size={24}
          textColor={tint.paper}
          maxWidth={CELL - 24}
          {...oneLine}
          horizontalCenter={0}
          bottom={11}
        />
      </group>
    </group>
    <misc:WidgetHeroStar
      id={`widgetStar${n}`}
      scaleX={0.6}
      scaleY={0.6}
      horizontalCenter={0}
      bottom={-18}
      visible={false}
    />
    <group id={`bnX${n}`} width={72} height={72} right={-28} top={-28} visible={false}>
      <image source="button-round_png" width={48} height={48} {...centred} />
      <image source="icon-minus_png" width={32} height={32} {...centred} />
    </group>
  </group>
);

/** Five places round what stands in their middle. */
export const Ring = ({
  width,
  radius,
  top,
  children,
}: {
  width: number;
  radius: number;
  top: number;
  children?: Inside;
}) => (
  <group width={width} height={2 * radius + CELL} horizontalCenter={0} top={top}>
    <group x={width / 2} y={radius + CELL / 2}>
      {children}
    </group>
    {[0, 1, 2, 3, 4].map((i) => (
      <Place
        n={i + 1}
        x={Math.round(width / 2 + radius * Math.sin((i * 2 * Math.PI) / 5))}
        y={Math.round(CELL / 2 + radius - radius * Math.cos((i * 2 * Math.PI) / 5))}
      />
    ))}
  </group>
);

/** Five places side by side. */
export const Line = ({ top }: { top: number }) => (
  <group width={5 * CELL - 8} height={CELL} horizontalCenter={0} top={top}>
    {[0, 1, 2, 3, 4].map((i) => (
      <Place n={i + 1} x={CELL / 2 + i * (CELL - 2)} y={CELL / 2} />
    ))}
  </group>
);

/** What it costs, in a dark capsule, where white and red can both be read. */
export const Price = ({
  id,
  icon = 'icon-gold_png',
  ...place
}: {
  id?: string;
  icon?: string;
  horizontalCenter?: number;
  bottom?: number;
  top?: number;
}) => (
  <group id={id} width={240} height={56} horizontalCenter={0} {...place}>
    <image source="bar-track_png" {...filling} />
    <group flow="row" gap={10} align="center" {...centred}>
      <image id="imCostIcon" source={icon} width={44} height={44} />
      <label id="lbCost" text="0" {...titled} size={32} textColor={0xffffff} />
    </group>
  </group>
);

/** Many at once; a bubble tells of it until it has been tried. */
export const Batch = ({ x, y }: { x?: number; y?: number }) => (
  <group x={x} y={y} width={104} height={128}>
    <button id="bnComs" skin="BtnRound" icon="icon-speed_png" text="批量合成" horizontalCenter={0} top={0} />
    <group id="gpTips" width={192} height={80} right={0} bottom={134} touchEnabled={false} visible={false}>
      <image source="tooltip_png" {...filling} />
      <label text="一次合成许多" size={24} textColor={tint.lamp} maxWidth={168} {...oneLine} {...centred} />
    </group>
  </group>
);

/** A step from cell to cell is 130 wide, and the marks that stand out of the last one are seen too. */
const SMALL = { scaleX: 0.88, scaleY: 0.88 };

/** The chosen ones in a row, or the place to choose them, and what they leave. */
export const Chosen = ({ gain, ...place }: { gain: string; top?: number; verticalCenter?: number }) => (
  <group width={672} height={416} horizontalCenter={0} {...place}>
    <group left={0} right={0} top={0} height={184}>
      <image source="row_png" {...filling} />
      <scroller id="scReborn" horizontal vertical={false} width={624} height={160} horizontalCenter={0} top={16}>
        <list id="lsReborn" flow="row" gap={20} paddingTop={20} {...SMALL} />
      </scroller>
      <group id="btnRebornAdd" width={CELL} height={CELL} {...centred}>
        <image source="socket_png" {...filling} />
        <image source="icon-plus_png" width={64} height={64} {...centred} />
      </group>
    </group>
    <group left={0} right={0} top={200} height={216}>
      <image source="row-lit_png" {...filling} />
      <label text={gain} {...titled} size={28} textColor={tint.umber} horizontalCenter={0} top={14} />
      <scroller horizontal vertical={false} left={32} right={32} top={56} bottom={12}>
        <list id="lsRebornReward" flow="row" gap={24} padding={12} {...SMALL} />
      </scroller>
    </group>
  </group>
);
