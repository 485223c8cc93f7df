/** Diamonds become gold, or experience: above the hoard, or in the camp. */
import type { JSX } from '#skin/jsx-runtime';
import { Capsule, Dot } from '../shared/kit.tsx';
import { centred, filling, oneLine, outlined, tint, titled } from '../shared/styles.ts';

const Acts = ({ id, children }: { id: string; children: JSX.Element[] }) => (
  <group id={id} flow="row" gap={32} horizontalCenter={0} top={136}>
    {children}
  </group>
);

export const WidgetExchange = (
  <skin width={800} height={1132}>
    <image id="imPageBg" horizontalCenter={0} top={0} />
    <group id="gpTab1Content" {...filling}>
      <group id="gpTop" width={800} height={200} horizontalCenter={0} top={0}>
        <image id="imTitle" horizontalCenter={0} top={60} />
        <Capsule height={48} horizontalCenter={0} top={144}>
          <label id="lbVipAdd" size={24} textColor={tint.lamp} />
        </Capsule>
      </group>
      <group id="gpCenter" width={800} height={400} horizontalCenter={0} verticalCenter={-40}>
        <image id="imGold" source="icon-chest-4-open_png" width={208} height={208} horizontalCenter={0} top={172} />
        <group id="gpMc" width={0} height={0} horizontalCenter={0} top={360} />
        <group id="gpParticle" width={0} height={0} horizontalCenter={0} top={240} />
      </group>
      <group id="gpBottom" width={800} height={360} horizontalCenter={0} bottom={16}>
        <image source="row-lit_png" width={480} height={112} horizontalCenter={0} top={0} />
        <label text="下一次可得" size={24} textColor={tint.hide} horizontalCenter={0} top={12} />
        <group flow="row" gap={12} align="center" height={56} horizontalCenter={0} top={44}>
          <image id="imItem" width={52} height={52} />
          <label id="lbGet" {...titled} size={44} textColor={tint.umber} />
        </group>
        <Acts id="gpBuy">
          <misc:BtnCost id="bnBuy1" skin="BtnExchangeNow" />
          <misc:BtnCost id="bnBuyN" skin="BtnExchangeNow" />
        </Acts>
        <Acts id="gpFree">
          <button id="bnFree1" skin="BtnYellowL" text="免费" />
          <button id="bnFreeN" skin="BtnYellowL" />
        </Acts>
        <Capsule height={48} horizontalCenter={0} bottom={24}>
          <label id="lbCount" size={26} textColor={tint.paper} />
        </Capsule>
      </group>
    </group>
  </skin>
);

/** What it does, and what it takes. */
export const BtnExchangeNow = (
  <skin width={320} height={128}>
    <image source="button-primary_png" {...filling} />
    <group flow="column" gap={2} align="center" {...centred}>
      <label id="labelDisplay" {...titled} size={32} textColor={tint.paper} maxWidth={264} {...oneLine} />
      <group flow="row" gap={8} align="center" height={44}>
        <image id="imIcon" width={40} height={40} />
        <label id="lbTx" {...titled} size={30} textColor={tint.lamp} />
      </group>
    </group>
    <Dot />
  </skin>
);

export const WidgetExchangeToast = (
  <skin height={48}>
    <image source="toast_png" left={-48} right={-48} top={0} bottom={0} />
    <group flow="row" gap={8} align="center" height={48}>
      <image id="imIcon" width={40} height={40} />
      <label id="lbTx" {...outlined} size={28} textColor={tint.paper} />
      <bitmapLabel id="blCrit" font="font_battle_yellow_fx1_fnt" size={44} letterSpacing={-6} />
    </group>
  </skin>
);
