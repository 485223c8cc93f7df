/** The city in its layers, from the sky to the lanterns right before the player. */
import { citySites, MIDDLE_TOP } from '../../art/scenes/city.ts';
import { outlined, tint } from '../shared/styles.ts';

const HEIGHT = 1760;
const VIEW = 800;
/** widths of the layers, which decide how fast they move beside the streets */
const [SKY, FAR, STREETS, NEAR, FRONT] = [1440, 2080, 2560, 2880, 4000];

/** In the order of their numbers in the table "entry". */
const order = [
  ...['palace', 'observatory', 'smithy', 'tavern', 'arena', 'market', 'guild', 'maze'],
  ...['altar', 'post', 'barracks', 'treasury', 'tower', 'college', 'chapel', 'harbour'],
];

const SIZE = 400;

/** Holds the place of a building: where its name hangs, and what can be tapped. */
const Site = ({ building, x, y, scale }: (typeof citySites)[number]) => {
  const size = SIZE * scale;
  return (
    <group
      id={`gpBuilding${order.indexOf(building) + 1}`}
      x={x}
      y={y - size / 2}
      width={size}
      height={size}
      anchorX={size / 2}
      anchorY={size / 2}
    >
      <group horizontalCenter={0} bottom={-20} />
      <group x={size * 0.1} y={size * 0.3} width={size * 0.8} height={size * 0.75} />
    </group>
  );
};

const Piece = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <image source={`city-${name}_png`} x={x} y={y} />
);

export const WidgetMainTower = (
  <skin width={VIEW} height={HEIGHT}>
    <group id="gpTouch" width={VIEW} height={HEIGHT}>
      <rect color={0x080e20} left={0} right={0} y={-400} height={402} />
      <rect color={0x101c38} left={0} right={0} y={HEIGHT - 2} height={402} />
      <group id="gpBack" width={SKY} height={HEIGHT}>
        <image source="city-back_jpg" />
        <group id="gpBgBegin" x={1240} y={600} />
        <group id="gpBgEnd" x={640} y={250} />
      </group>
      <group id="gpLayer1" width={FAR} height={HEIGHT}>
        {[640, 1290, 1960].map((x, i) => (
          <Piece name="cloud" x={x} y={[500, 450, 520][i]} />
        ))}
      </group>
      <group id="gpLayer2" width={STREETS} height={HEIGHT}>
        <image source="city-middle_png" y={MIDDLE_TOP} />
        {[...citySites].sort((a, b) => a.y - b.y).map(Site)}
      </group>
      <group id="gpLayer3" width={NEAR} height={HEIGHT}>
        {[120, 960, 1900].map((x, i) => (
          <Piece name="boat" x={x} y={[1324, 1334, 1328][i]} />
        ))}
      </group>
      <group id="gpFront" width={FRONT} height={HEIGHT}>
        <Piece name="lanterns" x={420} y={40} />
        <Piece name="branch" x={1120} y={80} />
        <Piece name="lantern-pair" x={2080} y={60} />
        <Piece name="branch" x={2720} y={60} />
        <Piece name="lanterns" x={3560} y={40} />
      </group>
    </group>
  </skin>
);

export const WidgetTowerTag = (
  <skin>
    <group id="gpMc" horizontalCenter={0} bottom={0} />
    <group id="gpIcon" height={52} visible={false}>
      <image id="imIcon" horizontalCenter={0} verticalCenter={0} />
      <group id="gpLock" height={44} horizontalCenter={0} verticalCenter={0} visible={false}>
        <image source="bar-track_png" left={-20} right={-20} top={0} bottom={0} width={0} />
        <group flow="row" gap={6} align="center" horizontalCenter={0} verticalCenter={0}>
          <image source="icon-lock_png" width={28} height={28} />
          <label id="lbLock" size={22} textColor={tint.paper} />
        </group>
      </group>
      <image id="imDot" source="red-dot_png" right={-6} top={-10} visible={false} />
      <label id="lbDotNum" size={22} {...outlined} textColor={tint.paper} right={2} top={-10} />
    </group>
    <group id="gpAct" y={-24} width={88} height={88} visible={false}>
      <group id="gpActAni" horizontalCenter={0} verticalCenter={0} />
      <image id="imgAct" width={72} height={72} horizontalCenter={0} verticalCenter={0} />
    </group>
    <group id="gpClick" />
  </skin>
);
