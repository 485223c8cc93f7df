/** The hall where spare heroes become better ones: a cauldron for five of them, and a page for each other way. */
import type { JSX } from '#skin/jsx-runtime';
import { filling, oneLine, tint } from '../shared/styles.ts';
import { Batch, Chosen, Price, Ring } from './parts.tsx';

export const PanelCompound2 = (
  <skin>
    <image source="T-YXZL-BJing02_png" horizontalCenter={0} top={0} />
    <viewStack id="view" left={0} right={0} top={96} bottom={104} />
    <group left={0} right={0} bottom={0} height={104}>
      <rect color={tint.ink} {...filling} />
      <rect color={tint.gold} left={0} right={0} top={0} height={2} />
      <button id="btnBack" skin="BtnBack" left={12} verticalCenter={1} />
      <tabBar id="tabBars" gap={20} horizontalCenter={44} top={4} />
    </group>
  </skin>
);

/** Where the thumb is. Its ground is wider than the stage. */
const Lower = ({ id, height, children }: { id?: string; height: number; children: JSX.Element | JSX.Element[] }) => (
  <group id={id} width={800} height={height} horizontalCenter={0} bottom={0}>
    <image source="hero-apron_png" {...filling} left={-80} right={-80} />
    {children}
  </group>
);

/** `gpUI` is lifted, and `gpBottom` lowered, on short screens. */
export const TabHeroCompound = (
  <skin left={0} right={0} top={0} bottom={0}>
    <group id="gpUI" width={800} height={800} horizontalCenter={0} verticalCenter={0}>
      <Ring width={640} radius={216} top={20}>
        <image source="halo-gold_png" width={420} height={420} x={-210} y={-210} alpha={0.6} />
        <image source="pot-back_png" width={300} height={300} x={-150} y={-150} />
        <image source="pot-front_png" width={300} height={300} x={-150} y={-150} />
      </Ring>
    </group>
    <button id="btnHelp" skin="BtnRound" icon="icon-info_png" text="规则" right={14} top={16} />
    <Lower id="gpBottom" height={421}>
      <image id="imType" horizontalCenter={0} top={36} />
      <Price top={96} />
      <group flow="row" gap={32} horizontalCenter={0} top={176}>
        <button id="btnAdd" skin="BtnBlue" text="一键放入" />
        <button id="btnDecompose" skin="BtnGreen" text="合成" />
      </group>
      <Batch x={680} y={172} />
    </Lower>
  </skin>
);

/** Room for price and act. */
const LOWER = 350;

export const TabHeroReborn = (
  <skin left={0} right={0} top={0} bottom={0}>
    <group left={0} right={0} top={96} bottom={LOWER}>
      <Chosen gain="重生后返还" verticalCenter={0} />
    </group>
    <button id="bnHelp" skin="BtnRound" icon="icon-info_png" text="规则" right={14} top={8} />
    <Lower height={LOWER}>
      <label id="lbFree" size={26} textColor={tint.mist} maxWidth={640} {...oneLine} horizontalCenter={0} top={52} />
      <Price icon="icon-diamond_png" top={100} />
      <button id="bnReborn" skin="BtnYellowL" text="重生" horizontalCenter={0} top={180} />
    </Lower>
  </skin>
);

export const TabHeroDecompose = (
  <skin left={0} right={0} top={0} bottom={0}>
    <group left={0} right={0} top={96} bottom={LOWER}>
      <Chosen gain="分解后获得" verticalCenter={0} />
    </group>
    <button id="bnHelp" skin="BtnRound" icon="icon-info_png" text="规则" right={14} top={8} />
    <Lower height={LOWER}>
      <label id="lbDesc" size={26} textColor={tint.mist} maxWidth={640} {...oneLine} horizontalCenter={0} top={52} />
      <Price top={100} />
      <button id="bnDecompose" skin="BtnYellowL" text="分解" horizontalCenter={0} top={180} />
    </Lower>
  </skin>
);
