/** The masters of equipment: what a hero wears round the anvil, and what his lowest piece brings. */
import { Close, Sheet, TabPlate } from '../shared/kit.tsx';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

export const BtnArmorMaster = (
  <skin width={264} height={88}>
    <TabPlate />
    {/* pale words, which paper darkens */}
    <image id="iconDisplay" when={{ selected: { tint: tint.umber } }} {...centred} />
  </skin>
);

/** Three pieces on each side. */
const Slot = ({ slot }: { slot: number }) => (
  <hero2:h2WidgetArmor
    id={`armor${slot}`}
    x={slot % 2 ? 28 : 532}
    y={28 + 138 * Math.floor((slot - 1) / 2)}
    scaleX={1.14}
    scaleY={1.14}
  />
);

/** What the master brings, now and at the next step. */
const Level = ({ side }: { side: 1 | 2 }) => (
  <group left={side === 1 ? 0 : 360} width={328} height={292}>
    <image source="row-lit_png" {...filling} />
    <label
      id={`lbTitle${side}`}
      {...titled}
      size={32}
      textColor={tint.umber}
      maxWidth={272}
      {...oneLine}
      horizontalCenter={0}
      top={20}
    />
    <label
      id={`lbNeed${side}`}
      size={24}
      textColor={tint.hide}
      maxWidth={288}
      {...oneLine}
      horizontalCenter={0}
      top={64}
    />
    <list id={`lsProp${side}`} gap={4} horizontalCenter={0} top={92} width={296} />
  </group>
);

export const h2PanelArmorMaster = (
  <skin width={752} height={1184}>
    <Sheet />
    <group left={32} right={32} top={144} height={456}>
      <group id="gpBg1" {...filling}>
        <image source="Z-ZBQH-map_png" {...filling} />
      </group>
      <group id="gpBg2" {...filling} visible={false}>
        <image source="Z-ZBJL-map_png" {...filling} />
      </group>
      <kstd:Armature id="mcIntensify" skeleton="intensify" animation="idle" x={344} y={248} />
      {[1, 2, 3, 4, 5, 6].map((slot) => (
        <Slot slot={slot} />
      ))}
      <label
        id="lbTitle"
        {...titled}
        {...outlined}
        size={34}
        textColor={tint.lamp}
        maxWidth={340}
        {...oneLine}
        horizontalCenter={0}
        top={16}
      />
    </group>
    <button id="btnEnhance" skin="BtnArmorMaster" horizontalCenter={-138} top={44} />
    <button id="btnRefine" skin="BtnArmorMaster" horizontalCenter={138} top={44} />
    <group left={32} right={32} top={620} height={292}>
      <Level side={1} />
      <Level side={2} />
      <image source="onward_png" width={72} height={48} {...centred} />
    </group>
    <label
      id="lbSpecial"
      size={26}
      textColor={tint.lamp}
      maxWidth={640}
      {...oneLine}
      horizontalCenter={0}
      top={968}
      visible={false}
    />
    <group id="gpQuick" horizontalCenter={0} bottom={60} width={320} height={156}>
      <group flow="row" gap={8} align="center" horizontalCenter={0} top={0} height={56}>
        <image id="imCost" width={48} height={48} />
        <label id="lbCost" {...titled} {...outlined} size={34} textColor={tint.lamp} />
      </group>
      <button id="btnQuick" skin="BtnYellowL" text="一键强化" horizontalCenter={0} bottom={0} />
    </group>
    <Close id="bnClose" right={-8} top={-24} />
  </skin>
);
