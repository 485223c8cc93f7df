/** Choosing several heroes who pay for something: they line up below the list, where the thumb confirms them. */
import { Close, Sheet, Title } from '../shared/kit.tsx';
import { centred, filling } from '../shared/styles.ts';

const ROOM = 624;
/** Five cells side by side. */
const SMALL = { scaleX: 0.87, scaleY: 0.87 };

export const PanelSelectMutil = (
  <skin width={752} height={1184}>
    <Sheet />
    <Title id="lbTitle" />
    <misc:WidgetHeroCountyFiliter id="widgetFilter" horizontalCenter={0} top={80} />
    <scroller id="scItem" width={ROOM + 24} horizontalCenter={0} top={176} bottom={340}>
      <list id="lsItem" flow="tiles" columns={5} gapX={16} gapY={20} padding={16} {...SMALL} />
    </scroller>
    <group left={48} right={48} height={160} bottom={164}>
      <image source="row-lit_png" {...filling} />
      <scroller left={20} right={20} top={20} bottom={12}>
        <list id="lsSelect" flow="row" gap={16} />
      </scroller>
    </group>
    <button id="btnConfirm" skin="BtnGreen" text="确定" horizontalCenter={0} bottom={56} />
    <Close id="bnClose" />
  </skin>
);

/** A chosen one, or the place for one. */
export const WidgetHeroSelect = (
  <skin width={128} height={128}>
    <image source="socket_png" {...filling} />
    <image id="imgAdd" source="icon-plus_png" width={56} height={56} {...centred} />
    <inventory:WidgetItemAll id="widgetItem" />
    <group id="btnLookEquip" width={72} height={72} right={-16} bottom={-16}>
      <image source="button-round_png" width={48} height={48} {...centred} />
      <image source="icon-search_png" width={32} height={32} {...centred} />
    </group>
  </skin>
);
