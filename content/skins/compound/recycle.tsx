/** Taking spare things apart: up to five at a time, what remains of them below. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { filling, oneLine, tint, titled } from '../shared/styles.ts';
import { Line, Price } from './parts.tsx';

export const PanelNewRecycle = (
  <skin width={752} height={800}>
    <Sheet />
    <Title text="分解" />
    <tabBar id="tbType" gap={8} itemRenderer="misc.ComTab" horizontalCenter={4} top={72} />
    <Line top={200} />
    <group id="gpOutPutFrame" width={560} height={152} horizontalCenter={0} top={392}>
      <image source="row-lit_png" {...filling} />
      <label
        text="分解后获得"
        {...titled}
        size={26}
        textColor={tint.umber}
        maxWidth={200}
        {...oneLine}
        left={32}
        top={60}
      />
      <image id="imReward" width={96} height={96} left={248} top={28} />
      <label id="lbName" size={26} textColor={tint.umber} maxWidth={176} {...oneLine} left={360} top={40} />
      <label id="lbCount" text="0" {...titled} size={36} textColor={tint.umber} left={360} top={76} />
    </group>
    <Price bottom={160} />
    <group flow="row" gap={32} horizontalCenter={0} bottom={56}>
      <button id="btnAdd" skin="BtnBlue" text="一键放入" />
      <button id="btnDecompose" skin="BtnGreen" text="分解" />
    </group>
    <Close id="bnClose" />
  </skin>
);
