/** The smithy: five pieces become a better one, and grown ones begin anew. In the city both bars lie over the edges. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { Batch, Chosen, Price, Ring } from './parts.tsx';

const WIDTH = 752;

export const PanelCompound = (
  <skin width={WIDTH} height={1072}>
    <Sheet />
    <Title text="铁匠铺" />
    <tabBar id="tbType" gap={8} itemRenderer="misc.ComTab" horizontalCenter={4} top={72} />
    <group id="gpCompound" left={0} right={0} top={172} height={600}>
      <Ring width={600} radius={196} top={24}>
        <image source="halo-gold_png" width={400} height={400} x={-200} y={-200} alpha={0.6} />
        <image source="icon-hammer_png" width={176} height={176} x={-88} y={-88} />
      </Ring>
      <button id="btnHelp" skin="BtnRound" icon="icon-info_png" text="规则" right={40} top={8} />
    </group>
    <group id="gpReborn" left={0} right={0} top={172} height={800} visible={false}>
      <Chosen top={120} gain="重生后返还" />
      <button id="bnHelp" skin="BtnRound" icon="icon-info_png" text="规则" right={40} top={0} />
      <button id="bnReborn" skin="BtnGreen" text="重生" width={272} horizontalCenter={0} top={640} />
    </group>
    <Price id="group" bottom={201} />
    <group flow="row" gap={8} align="center" horizontalCenter={0} bottom={74}>
      <button id="bnRecycle" skin="BtnRound" icon="icon-trash_png" text="分解" />
      <button id="btnAdd" skin="BtnBlue" text="一键放入" width={212} />
      <button id="btnDecompose" skin="BtnGreen" text="合成" width={212} />
      <Batch />
    </group>
    <Close id="bnClose" />
    <tweenGroup
      id="animOpen"
      tweens={[
        { part: 'gpCompound', steps: [{ set: { alpha: 0 } }, { wait: 250 }, { to: { alpha: 1 }, ms: 250 }] },
        { part: 'group', steps: [{ set: { alpha: 0 } }, { wait: 250 }, { to: { alpha: 1 }, ms: 250 }] },
      ]}
    />
  </skin>
);
