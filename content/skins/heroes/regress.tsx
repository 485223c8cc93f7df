/** A step of growth is taken back: what is lost above, what comes back and what it costs below. */
import type { JSX } from '#skin/jsx-runtime';
import { Floating, Properties, RefineBar, Workshop } from '../bag/training.tsx';
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { filling, oneLine, tint, titled } from '../shared/styles.ts';

const WIDTH = 752;

/** What comes back lies on paper, the one act and its price below. */
const Undo = ({
  title,
  button = 'bnRegress',
  height,
  children,
}: {
  title: string;
  button?: string;
  height: number;
  children: JSX.Element | JSX.Element[];
}) => (
  <skin width={WIDTH} height={height}>
    <Sheet />
    <Title text={title} />
    {children}
    <group left={40} right={40} height={176} bottom={176}>
      <image source="row-lit_png" {...filling} />
      <label
        text="返还"
        {...titled}
        size={30}
        textColor={tint.umber}
        maxWidth={112}
        {...oneLine}
        left={36}
        verticalCenter={0}
      />
      <list id="lsGain" flow="row" gap={20} left={168} top={20} />
    </group>
    <group flow="row" gap={8} align="center" horizontalCenter={0} bottom={120} height={48}>
      <image id="imCost" width={44} height={44} />
      <label id="lbCost" {...titled} size={32} textColor={tint.lamp} />
    </group>
    <button id={button} skin="BtnGreen" text="回退" width={272} horizontalCenter={0} bottom={36} />
    <Close />
  </skin>
);

/** The hero in his light, with his name and what he is worth. */
const Hero = () => (
  <group width={WIDTH} height={456}>
    <image source="halo-gold_png" width={400} height={400} horizontalCenter={0} top={32} alpha={0.55} />
    <image source="dais_png" width={320} height={140} horizontalCenter={0} top={264} />
    <group id="gpAvatar" x={WIDTH / 2} y={330} scaleX={1.3} scaleY={1.3} />
    <group width={524} height={88} horizontalCenter={0} top={360}>
      <image source="hero-cartouche_png" {...filling} />
      <hero2:HeroNameTag id="nameTag" horizontalCenter={0} top={8} />
      <misc:WidgetHeroStar id="widgetStar" scaleX={0.65} scaleY={0.65} horizontalCenter={0} bottom={10} />
    </group>
  </group>
);

const Power = ({ top }: { top: number }) => (
  <group flow="row" gap={12} align="center" height={52} horizontalCenter={0} top={top}>
    <image source="icon-power_png" width={48} height={48} />
    <label id="lbPower" {...titled} size={40} textColor={tint.lamp} />
  </group>
);

/** As he is, and on paper as he will be. */
const Side = ({ side, height, children }: { side: 1 | 2; height: number; children: JSX.Element | JSX.Element[] }) => (
  <group left={side === 1 ? 40 : 400} top={520} width={312} height={height}>
    <image source={side === 1 ? 'row_png' : 'row-lit_png'} {...filling} />
    <label id={`lbName${side}`} {...titled} size={28} maxWidth={248} {...oneLine} horizontalCenter={0} top={18} />
    {children}
  </group>
);

const Onward = ({ top }: { top: number }) => (
  <image source="onward_png" width={72} height={48} horizontalCenter={0} top={top} />
);

const ROWS = [
  ['lbHp', 'W-YX-ICHP_png'],
  ['lbAtk', 'W-YX-ICAT_png'],
  ['lbDef', 'W-YX-ICFY_png'],
  ['lbAssist', 'icon-friends_png'],
] as const;

export const PanelRegressHeroRank = (
  <Undo title="星级回退" button="btnUpStar" height={1164}>
    <Hero />
    <Power top={456} />
    {([1, 2] as const).map((side) => (
      <Side side={side} height={268}>
        {ROWS.map(([id, icon], i) => (
          <group left={28} right={28} top={64 + 46 * i} height={46}>
            <image source={icon} width={36} height={36} verticalCenter={0} />
            <label
              id={`${id}${side}`}
              size={28}
              textColor={side === 1 ? tint.paper : tint.umber}
              right={8}
              verticalCenter={0}
            />
          </group>
        ))}
      </Side>
    ))}
    <Onward top={630} />
  </Undo>
);

/** The star of a level that is not reached, in place of its sign. */
const lowered = { width: 48, height: 48, horizontalCenter: 0, bottom: 20 };

export const PanelRegressHeroAwaken = (
  <Undo title="觉醒回退" height={1112}>
    <Hero />
    <Power top={456} />
    {([1, 2] as const).map((side) => (
      <Side side={side} height={132}>
        <image id={`imAwaken${side}`} width={96} height={48} horizontalCenter={0} bottom={20} />
        {side === 2 && <image id="imAsleep" source="hero-step-off_png" {...lowered} />}
      </Side>
    ))}
    <Onward top={562} />
    <group flow="row" gap={12} align="center" horizontalCenter={0} top={668} height={56}>
      <label id="lbProp" size={28} textColor={tint.mist} />
      <label id="lbVal" {...titled} size={32} textColor={tint.lamp} />
    </group>
  </Undo>
);

const Pieces = ({ source, children }: { source: string; children?: JSX.Element }) => (
  <group left={32} right={32} top={64} bottom={0}>
    <Workshop source={source}>{children}</Workshop>
    <Properties top={460} />
  </group>
);

export const PanelRegressEquip = (
  <Undo title="精炼回退" height={1024}>
    <Pieces source="Z-ZBJL-map_png">
      <RefineBar />
    </Pieces>
    <Floating />
  </Undo>
);

export const PanelRegressBreach = (
  <Undo title="突破回退" height={1024}>
    <Pieces source="Z-ZBTP-map_png" />
    <Floating />
  </Undo>
);
