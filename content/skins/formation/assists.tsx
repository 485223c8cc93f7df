/** Those who fight stand on the stage above; those who assist them are the stars below. */
import type { JSX } from '#skin/jsx-runtime';
import { Close, Row, Shade, Sheet, TabPlate, Title } from '../shared/kit.tsx';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

const [WIDTH, STAGE] = [768, 572];
const ASSISTS = 16;
/** of the cells below: 5, 6 and 5 of them side by side */
const LINES = [5, 6, 5];
const CELL = 0.86;

type Stand = readonly [n: number, x: number, y: number];

/** As on the die of the formation, the front to the right. A hero's name lies below his feet. */
const STANDS: Stand[] = [
  [4, 148, 250],
  [1, 620, 250],
  [3, 384, 362],
  [2, 148, 474],
  [0, 620, 474],
];

const Place = ([n, x, y]: Stand) => (
  <>
    <image source="dais_png" x={x - 84} y={y - 30} width={168} height={76} />
    <group id={`gpPos${n}`} x={x} y={y} />
  </>
);

/** How wide a name's plate is, and how near it comes to the frame. */
const [PLATE, EDGE] = [280, 27];

/** Above all figures, so that nobody's head hides it. */
const Name = ([n, x, y]: Stand) => (
  <embattle:WidgetHeroAssist
    id={`wha${n}`}
    x={Math.min(Math.max(x - PLATE / 2, EDGE), WIDTH - EDGE - PLATE)}
    y={y + 34}
  />
);

/** Words and their number over scenery. */
const Count = ({ text, id }: { text: string; id: string }) => (
  <group flow="row" gap={12} align="center" height={64} horizontalCenter={0} top={36}>
    <label text={text} {...titled} {...outlined} size={34} textColor={tint.paper} />
    <label id={id} {...titled} {...outlined} size={44} textColor={tint.lamp} />
  </group>
);

const Sum = () => (
  <group width={164} height={64}>
    <label size={22} textColor={tint.mist} maxWidth={152} {...oneLine} horizontalCenter={0} top={6} />
    <label size={26} textColor={tint.lamp} maxWidth={152} {...oneLine} horizontalCenter={0} bottom={4} />
  </group>
);

const first = (line: number) => LINES.slice(0, line).reduce((sum, count) => sum + count, 0);

export const PanelAssist = (
  <skin width={WIDTH} height={1264}>
    <rect color={tint.night} left={16} right={16} top={16} bottom={16} />
    <group id="gpEmbattle" x={16} y={16} width={WIDTH - 32} height={STAGE - 16}>
      <group clipRect={{ x: 0, y: 0, width: WIDTH - 32, height: STAGE - 16 }} {...filling}>
        <image source="battlefield-camp_jpg" width={WIDTH - 32} height={1619} y={-200} />
        <image source="glow-gold_png" x={18} y={40} width={700} height={700} alpha={0.35} />
        <Shade width={WIDTH - 32} height={200} />
      </group>
      <group x={-16} y={-16}>
        {STANDS.map(Place)}
        {STANDS.map(Name)}
      </group>
    </group>
    <scroller id="scFetter" left={48} right={48} top={116} height={STAGE - 116} visible={false}>
      <group id="gpFetter" flow="column" gap={16} paddingTop={8} paddingBottom={24} />
    </scroller>
    <Count text="激活羁绊" id="blFetterNum" />
    <group left={16} right={16} top={STAGE} bottom={16}>
      <rect color={tint.night} {...filling} />
      <rect color={tint.gold} alpha={0.8} left={0} right={0} top={0} height={2} />
      <group flow="row" gap={16} horizontalCenter={0} top={12}>
        <button id="bnEmbattle" skin="BtnAssistPage" />
        <button id="bnAssist" skin="BtnAssistPage" />
      </group>
      <group width={704} height={64} horizontalCenter={0} top={100}>
        <image source="hero-shelf_png" {...filling} />
        <group id="gpProp" flow="row" gap={8} {...centred}>
          <Sum />
          <Sum />
          <Sum />
          <Sum />
        </group>
      </group>
      <group flow="column" gap={16} align="center" horizontalCenter={0} top={180}>
        {LINES.map((count, line) => (
          <group flow="row" gap={16}>
            {Array.from({ length: count }, (_, i) => (
              <embattle:HeroIconAssist id={`hi${first(line) + i}`} scaleX={CELL} scaleY={CELL} />
            ))}
          </group>
        ))}
      </group>
    </group>
    <image source="proscenium_png" {...filling} />
    <button id="bnHelp" skin="BtnIcon" icon="icon-info_png" left={72} top={32} />
    {/* below the title bar */}
    <Close id="bnClose" top={28} />
  </skin>
);

if (first(LINES.length) !== ASSISTS) throw new Error('There are as many cells as heroes may assist');

export const BtnAssistPage = (
  <skin width={240} height={72}>
    <TabPlate />
    <image id="iconDisplay" {...centred} />
  </skin>
);

/** His name, and how many bonds of his are switched on. */
export const WidgetHeroAssist = (
  <skin width={PLATE} height={44}>
    <image source="bar-track_png" {...filling} />
    <label id="lbName" {...titled} size={24} maxWidth={190} {...oneLine} horizontalCenter={-28} verticalCenter={-1} />
    <image source="icon-friends_png" width={30} height={30} right={36} verticalCenter={0} />
    <label id="lbAssist" size={24} textColor={tint.lamp} right={16} verticalCenter={0} />
  </skin>
);

/** Somebody who assists and what he lends, a free place, or one that waits for a level. */
export const HeroIconAssist = (
  <skin width={112} height={164}>
    <hero:HeroIcon3 id="hi" />
    <group id="gpPro" left={0} right={0} bottom={0} height={28}>
      <label id="lbAdd" {...outlined} size={24} textColor={tint.lamp} {...centred} />
    </group>
    <group id="gpAdd" width={112} height={112}>
      <image source="cell-0_png" {...filling} />
      <image source="icon-plus_png" width={52} height={52} {...centred} />
    </group>
    <group id="gpLock" width={112} height={112}>
      <image source="cell-0_png" alpha={0.55} {...filling} />
      <image source="icon-lock_png" width={48} height={48} horizontalCenter={0} top={16} />
      <label
        id="lbLock"
        {...outlined}
        size={24}
        textColor={tint.mist}
        maxWidth={100}
        {...oneLine}
        horizontalCenter={0}
        bottom={12}
      />
    </group>
  </skin>
);

const ROOM = 672;

export const WidgetFetterTitle = (
  <skin width={ROOM}>
    <group flow="column" gap={8}>
      <group width={ROOM} height={44}>
        <label id="lbName" {...titled} size={30} textColor={tint.lamp} left={8} verticalCenter={0} />
        <rect color={tint.gold} alpha={0.4} left={8} right={8} bottom={0} height={2} />
      </group>
      <list id="ls" gap={8} itemRenderer="embattle.IrWidgetFetter" />
    </group>
  </skin>
);

/** Who is bound, by what, and whether it counts. */
export const IrWidgetFetter = (
  <skin width={ROOM} height={128}>
    <Row />
    <list id="lsHero" flow="row" gap={16} scaleX={0.72} scaleY={0.72} left={24} top={16} />
    <group left={216} right={24} top={14} bottom={14}>
      <label id="lbName" {...titled} size={28} textColor={tint.lamp} maxWidth={260} {...oneLine} left={0} top={0} />
      <label id="lbTx" size={22} textColor={tint.paper} wrap lineSpacing={4} width={432} left={0} top={42} />
      <group right={0} top={0} width={148} height={36}>
        <image id="imgState2" {...filling} />
        <image id="imState" width={28} height={28} left={16} verticalCenter={0} />
        <label
          id="lbState"
          size={22}
          textColor={tint.paper}
          maxWidth={84}
          {...oneLine}
          horizontalCenter={16}
          verticalCenter={0}
        />
      </group>
    </group>
  </skin>
);

// The choice of one

export const PanelSelectAssist = (
  <skin width={752} height={1184}>
    <Sheet />
    <Title text="选择助战" />
    <scroller left={40} right={40} top={72} bottom={40}>
      <list id="lsCom" gap={8} paddingTop={8} paddingBottom={16} />
    </scroller>
    <Close id="bnClose" />
  </skin>
);

const Button = ({ id, skin, text }: { id: string; skin: string; text: string }): JSX.Element => (
  <button id={id} skin={skin} text={text} width={152} />
);

export const IrWidgetSelectAssist = (
  <skin width={ROOM} height={192}>
    <Row lit />
    <hero:HeroIcon3 id="hi" left={28} top={28} />
    <group left={156} top={16} flow="row" gap={12} align="center" height={44}>
      <label id="lbName" {...titled} size={28} maxWidth={220} {...oneLine} />
      <label id="lbStar" size={26} textColor={tint.hide} />
    </group>
    <group id="gpAttr" left={156} top={64} width={336} flow="column" gap={4}>
      <group id="gpActive" flow="row" gap={8} align="center" height={30}>
        <image source="icon-friends_png" width={30} height={30} />
        <label text="激活羁绊" size={22} textColor={tint.umber} />
        <label id="lbActiveNum" size={24} textColor={tint.hide} />
      </group>
      <group id="gpPro" flow="tiles" columns={2} gapX={8} gapY={4} width={336} />
    </group>
    <group right={20} top={16} bottom={16} width={152}>
      <Button id="bnUpLevel" skin="BtnBlueS" text="升星" />
      <group id="gpisUp" left={0} bottom={0} width={152} height={72}>
        <Button id="bnEmbattleDown" skin="BtnBlueS" text="卸下" />
      </group>
      <group left={0} bottom={0} width={152} height={72}>
        <Button id="bnEmbattle" skin="BtnGreenS" text="助战" />
      </group>
    </group>
  </skin>
);

export const IrAssistProp = (
  <skin width={164} height={30}>
    <label id="lbName" size={22} textColor={tint.hide} maxWidth={86} {...oneLine} left={0} verticalCenter={0} />
    <label id="lbPro" size={22} textColor={tint.umber} maxWidth={76} {...oneLine} right={0} verticalCenter={0} />
  </skin>
);

/** What somebody of the formation says. */
export const WidgetEmbattleBubble = (
  <skin width={240} height={96}>
    <image source="speech-bubble_png" {...filling} />
  </skin>
);
