import { Row } from '../shared/kit.tsx';
import { tint, titled } from '../shared/styles.ts';

export const WidgetLevelShopTab = (
  <skin width={360} height={240}>
    <Row lit />
    <label id="lbLevel" {...titled} size={28} textColor={tint.umber} left={28} top={20} />
    <image id="imIcon" width={96} height={96} left={28} top={64} />
    <label id="lbName" {...titled} size={30} textColor={tint.umber} left={140} top={68} />
    <label id="lbDesc" size={22} textColor={tint.hide} wrap left={140} right={24} top={108} />
    <button id="bnGo" skin="BtnBlueS" text="前往" right={20} bottom={16} />
    <label id="lbError" size={24} textColor={tint.cinnabar} right={28} bottom={32} />
    <rect id="imMask" color={tint.ink} alpha={0.45} left={6} right={6} top={6} bottom={6} />
  </skin>
);
