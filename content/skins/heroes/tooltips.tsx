/** What a skill does, and what comes with the next star and level. */
import { oneLine, tint, titled } from '../shared/styles.ts';

const Ground = () => <image source="tooltip_png" left={0} right={0} top={0} bottom={0} height={0} />;

export const HoverOthersSkill = (
  <skin width={520} height={200}>
    <Ground />
    <label id="lbName" {...titled} size={30} textColor={tint.lamp} maxWidth={250} {...oneLine} x={32} y={28} />
    <label id="lbLevel" size={24} textColor={tint.mist} maxWidth={210} {...oneLine} right={32} y={32} />
    <label id="lbDesc" size={26} textColor={tint.paper} wrap lineSpacing={8} x={32} y={80} width={456} />
  </skin>
);

const Line = ({ id, bright }: { id: string; bright?: boolean }) => (
  <label id={id} size={26} textColor={bright ? tint.lamp : tint.paper} wrap maxWidth={416} />
);

const Next = ({ lines }: { lines: string[] }) => (
  <skin width={480}>
    <Ground />
    <group flow="column" gap={12} paddingTop={28} paddingBottom={28} left={32} right={32}>
      <label id="lbProperty" {...titled} size={30} textColor={tint.lamp} />
      {lines.map((id) => (
        <Line id={id} bright={id === 'lbIntro0'} />
      ))}
    </group>
  </skin>
);

export const HoverUsTip = Next({ lines: ['lbIntro', 'lbIntro0', 'lbIntro1'] });
export const HoverUlTip = Next({ lines: ['lbIntro'] });
