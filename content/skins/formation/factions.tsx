/** What heroes of one faction bring when they fight together. */
import { filling, oneLine, tint, titled } from '../shared/styles.ts';

export const PanelCountryActive = (
  <skin width={560}>
    <image source="tooltip_png" {...filling} />
    <list id="lsCountry" flow="column" gap={12} paddingTop={24} paddingBottom={24} left={24} right={24} />
  </skin>
);

export const IrCountryActive = (
  <skin width={512}>
    <group flow="column" gap={6} left={0} right={0}>
      <rect id="imLine" color={tint.gold} alpha={0.4} width={512} height={2} />
      <group width={512} height={44}>
        <hero2:IrCountryFlag id="widgetCountry" scaleX={1.2} scaleY={1.2} left={0} verticalCenter={0} />
        <label
          id="lbName"
          {...titled}
          size={28}
          textColor={tint.lamp}
          {...oneLine}
          maxWidth={260}
          left={84}
          verticalCenter={0}
        />
        <group id="gpActive" width={120} height={36} right={0} verticalCenter={0}>
          <image source="ribbon-jade_png" {...filling} />
          <label
            id="lbActice"
            size={22}
            textColor={tint.paper}
            {...oneLine}
            maxWidth={100}
            horizontalCenter={0}
            verticalCenter={-1}
          />
        </group>
      </group>
      <list id="lsAttr" flow="column" gap={4} width={512} />
    </group>
  </skin>
);

export const IrCountryAttr = (
  <skin width={512}>
    <label id="lbCondition" size={22} left={0} width={160} {...oneLine} />
    <label id="lbEffect" size={22} left={172} right={0} wrap />
  </skin>
);
