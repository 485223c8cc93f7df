/*
 * Registers three ways through the bag, all starting at the same bottom tab, for cutAtEachMessage
 * to walk with the line whole and cut.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const BAG = '~/main.WidgetMainBottom/tabbars/3';

cutAtEachMessage({
  'things used': [BAG, '~/inventory.PanelInventory/widgetDetail/btnBottom'],
  'a box opened': [
    BAG,
    'lsItem/4',
    '~/inventory.PanelInventory/widgetDetail/btnTop',
    'lsItem/0',
    '~/inventory.PanelPackage/bnOk',
  ],
  'a hero locked': [BAG, '~/inventory.PanelInventory/tabHero', '~/inventory.PanelInventory/widgetDetail/bnLock'],
});
