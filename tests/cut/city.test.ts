/*
 * Registers five ways that begin at the city's own buttons and tabs, with taxes and loot each gone
 * in two forms.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  'unlock reward': ['wut', 'bnGet'],
  taxes: ['widgetMainTower/gpBuilding12', 'bnClaim'],
  'more taxes': ['widgetMainTower/gpBuilding12', 'gpCheck', 'bnClaim', 'bnClaim', '~/levy.PanelLevyBuyCount/bnBuy'],
  'idle loot': ['~/main.WidgetMainBottom/tabbars/2', 'gpChest'],
  'fast loot': ['~/main.WidgetMainBottom/tabbars/2', 'btnFast', '~/adventure.PanelAdvFast/btnFast'],
});
