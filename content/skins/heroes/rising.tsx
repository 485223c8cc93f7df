/** What a step has brought: what grew, the skill that he has learnt, the bonds that are on now. */
import { Band, Sheet, Title } from '../shared/kit.tsx';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

const WIDTH = 640;
const ROW = 528;

/** What turns or grows round its own middle. */
const middle = (size: number) => ({ width: size, height: size, anchorX: size / 2, anchorY: size / 2 });

/** Old value, new value. Code finds the parts by their places: the bar of light first, then the three words. */
const Gain = ({ id, text = '' }: { id: string; text?: string }) => (
  <group width={ROW} height={56}>
    <rect color={tint.hide} alpha={0.14} {...filling} />
    <group id={id} {...filling}>
      <image source="bar-fill-gold_png" left={0} top={6} height={44} alpha={0} />
      <label text={text} size={26} textColor={tint.hide} maxWidth={150} {...oneLine} left={20} verticalCenter={0} />
      <label size={28} textColor={tint.umber} right={256} verticalCenter={0} />
      <label {...titled} size={32} textColor={0x0e7700} left={336} verticalCenter={0} />
      <image source="onward_png" width={36} height={36} left={286} verticalCenter={0} />
    </group>
  </group>
);

const Name = ({ id, color }: { id: string; color: number }) => (
  <label id={id} {...titled} size={34} textColor={color} maxWidth={240} {...oneLine} />
);

/** The new skill falls into its place before a turning light. */
const Learnt = () => (
  <group id="gpSkill" width={ROW} height={168}>
    <image source="tooltip_png" {...filling} />
    <image id="imLight" source="rays_png" {...middle(176)} x={104} y={84} alpha={0.7} visible={false} />
    <group id="gpSkillIcon" {...middle(104)} x={104} y={84}>
      <image source="hero-star_png" {...filling} />
      <image id="imIcon" left={18} right={18} top={18} bottom={14} />
      <group id="gpSkillMc" {...centred} />
    </group>
    <label text="习得新技能" size={26} textColor={tint.mist} left={200} top={40} />
    <label
      id="lbSkillName"
      {...titled}
      size={40}
      textColor={tint.lamp}
      maxWidth={300}
      {...oneLine}
      left={200}
      top={80}
    />
  </group>
);

const Result = ({ assists }: { assists?: boolean }) => (
  <skin width={WIDTH}>
    <image source="rays_png" width={900} height={900} horizontalCenter={0} top={-430} alpha={0.6} />
    <Sheet lit />
    <Title text="突破成功" />
    <group flow="column" align="center" gap={12} paddingTop={88} paddingBottom={56} width={WIDTH}>
      <group flow="row" gap={20} align="center" height={64}>
        <Name id="lbName1" color={tint.hide} />
        <image source="onward_png" width={40} height={40} />
        <Name id="lbName2" color={tint.umber} />
      </group>
      <Gain id="gpHp" text="生命" />
      <Gain id="gpAtk" text="攻击" />
      <Gain id="gpDef" text="防御" />
      {assists ? <Gain id="gpHelp" /> : <group height={0} />}
      <Learnt />
    </group>
    <label text="点击任意处继续" {...outlined} size={24} textColor={tint.mist} horizontalCenter={0} bottom={-52} />
  </skin>
);

export const h2HeroUpStar = <Result />;
export const h2HeroUpStarAssist = <Result assists />;

/** New bonds: the seal breaks open, then their names come out of the light. */
export const WidgetUnlock = (
  <skin width={800} height={1422}>
    <group width={800} height={1240} horizontalCenter={0} verticalCenter={0}>
      <image id="light" source="rays_png" {...middle(1240)} x={400} y={620} alpha={0} />
    </group>
    <group id="effect" horizontalCenter={0} verticalCenter={0} scaleX={2.4} scaleY={2.4} />
    <group id="group" width={800} horizontalCenter={0} verticalCenter={0}>
      <Band />
      <group flow="column" align="center" gap={20} paddingTop={36} paddingBottom={36} width={800}>
        <image id="image" source="JBJH-TPWR_png" />
        <list id="list" gap={8} />
      </group>
    </group>
    <label id="desc" {...outlined} size={24} textColor={tint.mist} horizontalCenter={0} verticalCenter={360} />
    <tweenGroup
      id="born"
      tweens={[
        {
          part: 'light',
          steps: [
            { set: { scaleX: 0.3, scaleY: 0.3, alpha: 0 } },
            { to: { scaleX: 1, scaleY: 1, alpha: 0.8 }, ms: 400, ease: 'quadOut' },
          ],
        },
        { part: 'group', steps: [{ set: { alpha: 0 } }, { to: { alpha: 1 }, ms: 250, ease: 'quadOut' }] },
        {
          part: 'image',
          steps: [{ set: { alpha: 0 } }, { wait: 250 }, { to: { alpha: 1 }, ms: 200, ease: 'quadOut' }],
        },
        {
          part: 'list',
          steps: [{ set: { alpha: 0 } }, { wait: 450 }, { to: { alpha: 1 }, ms: 220, ease: 'quadOut' }],
        },
      ]}
    />
  </skin>
);

export const WidgetUnlockItem = (
  <skin width={640} height={112}>
    <hero:HeroIconBase id="hi" left={24} verticalCenter={0} />
    <label id="info" size={28} textColor={tint.paper} wrap lineSpacing={8} left={156} right={16} verticalCenter={0} />
  </skin>
);
