/** Tooltips rest in ink: they tell, and nothing on them is tapped. */
import { oneLine, tint, titled } from '../shared/styles.ts';

/** It fits any tooltip: its own height counts nothing. */
const Ground = () => <image source="tooltip_png" left={0} right={0} top={0} bottom={0} height={0} />;

const Text = ({ id, text, x, y, width }: { id?: string; text?: string; x: number; y: number; width: number }) => (
  <label id={id} text={text} size={26} textColor={tint.paper} wrap lineSpacing={8} x={x} y={y} width={width} />
);

export const HoverItem = (
  <skin width={480} height={200}>
    <Ground />
    <label id="lbName" {...titled} size={30} textColor={tint.lamp} maxWidth={272} {...oneLine} x={32} y={28} />
    <label id="lbCount" size={24} textColor={tint.mist} right={32} y={32} />
    <Text id="lbDesc" x={32} y={80} width={416} />
  </skin>
);

export const HoverNotice = (
  <skin>
    <Ground />
    <label
      id="lb"
      size={26}
      textColor={tint.paper}
      wrap
      maxWidth={416}
      lineSpacing={8}
      left={32}
      right={32}
      top={24}
      bottom={28}
    />
  </skin>
);

const Faction = ({ name, text }: { name: string; text: string }) => (
  <group flow="column" gap={4} align="center">
    <image source={`faction-${name}_png`} width={64} height={64} />
    <label text={text} size={24} textColor={tint.mist} />
  </group>
);

export const HoverCountry = (
  <skin width={480}>
    <Ground />
    <group flow="column" align="center" gap={20} paddingTop={28} paddingBottom={32} left={0} right={0}>
      <label text="阵营" {...titled} size={30} textColor={tint.lamp} />
      <group flow="row" gap={40}>
        <Faction name="wei" text="魏" />
        <Faction name="shu" text="蜀" />
        <Faction name="wu" text="吴" />
        <Faction name="qun" text="群" />
      </group>
      <label
        text="同阵营武将一同上阵，可得加成。"
        size={24}
        textColor={tint.paper}
        wrap
        maxWidth={416}
        align="center"
        lineSpacing={6}
      />
    </group>
  </skin>
);

export const HoverItemHero = (
  <skin width={480} height={176}>
    <Ground />
    <image id="imQuality" x={24} y={24} width={128} height={128} />
    <image id="imIcon" x={40} y={40} width={96} height={96} />
    <group id="lbBoss" x={24} y={116} width={128} height={36} visible={false}>
      <image source="ribbon-red_png" left={0} right={0} top={0} bottom={0} />
      <label text="首领" size={22} textColor={tint.paper} horizontalCenter={0} verticalCenter={-1} />
    </group>
    <label id="lbItemName" {...titled} size={30} textColor={tint.lamp} maxWidth={192} {...oneLine} x={168} y={28} />
    <label id="lbItemCount" size={24} textColor={tint.mist} right={32} y={32} />
    <Text id="lbItemDesc" x={168} y={76} width={280} />
  </skin>
);
