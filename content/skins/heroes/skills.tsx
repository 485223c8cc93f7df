/** The skill page: the ring shows all of them, and the slip of paper tells of the chosen one. */
import { centred, filling, oneLine, tint, titled } from '../shared/styles.ts';
import { Apron, ApronRow, Stage } from './stage.tsx';

/** The ring of the lamp, on which code places the skills. */
const RING = 200;
const [SLIP, SLIP_HEIGHT] = [752, 284];
const TEXT = 156;

export const TabHeroSkill = (
  <skin left={0} right={0} top={0} bottom={0}>
    <Stage>
      <group id="gpSkill" x={400 - RING} y={260 - RING} width={2 * RING} height={2 * RING} />
    </Stage>
    <group id="gpTop" left={0} right={0} top={0} height={280} />
    <Apron>
      <ApronRow top={48} height={SLIP_HEIGHT} share={50}>
        <list id="lsSkill" itemRenderer="WidgetHeroSkillItem" horizontalCenter={0} height={SLIP_HEIGHT} />
      </ApronRow>
      <button id="bnUp" skin="BtnYellowL" width={360} text="一键升级" horizontalCenter={0} bottom={44} />
      <image id="imMaxLv" source="YX-MJi_png" horizontalCenter={0} bottom={56} visible={false} />
    </Apron>
  </skin>
);

export const WidgetHeroSkillItem = (
  <skin width={SLIP} height={SLIP_HEIGHT}>
    <image source="row-lit_png" {...filling} />
    <group width={112} height={112} left={24} top={26}>
      <image source="hero-star_png" {...filling} />
      <image id="imIcon" left={22} right={22} top={22} bottom={17} />
      <group id="gpClip" {...centred} />
    </group>
    <image id="imArrow" source="arrow-up_png" width={48} height={48} x={112} y={78} visible={false} />
    <group width={112} height={40} left={24} top={150}>
      <image id="imgType" scaleX={0.72} scaleY={0.72} {...centred} />
    </group>
    <label id="lbName" {...titled} size={34} textColor={tint.umber} maxWidth={300} {...oneLine} left={TEXT} top={28} />
    <label id="lbLevel" size={28} textColor={tint.umber} left={TEXT} top={74} />
    <label id="lbLocked" size={26} textColor={tint.hide} maxWidth={330} {...oneLine} left={TEXT} top={76} />
    <group id="gpOpera" width={320} height={84} right={24} top={26}>
      <group flow="row" gap={6} align="center" right={196} verticalCenter={0}>
        <image source="icon-gold_png" width={40} height={40} />
        <label id="lbNum" size={28} textColor={tint.umber} />
      </group>
      <button id="bnUp" skin="BtnBlueS" text="升一级" right={0} verticalCenter={0} />
    </group>
    <label id="lbExplain" size={26} textColor={tint.hide} wrap lineSpacing={6} left={TEXT} right={28} top={126} />
  </skin>
);
