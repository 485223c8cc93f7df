import { cutAtEachMessage } from './cutAtEachMessage.ts';

const BAG = '~/main.WidgetMainBottom/tabbars/3';

cutAtEachMessage({
  'unlock reward': ['wut', 'bnGet'],
  'things used': [BAG, '~/inventory.PanelInventory/widgetDetail/bnBottom'],
  'a box opened': [
    BAG,
    'lsItem/4',
    '~/inventory.PanelInventory/widgetDetail/bnTop',
    'lsItem/0',
    '~/inventory.PanelPackage/bnOk',
  ],
  'a hero locked': [BAG, '~/inventory.PanelInventory/tabHero', '~/inventory.PanelInventory/widgetDetail/bnLock'],
  'idle loot': ['~/main.WidgetMainBottom/tabbars/2', 'gpChest'],
  'fast loot': ['~/main.WidgetMainBottom/tabbars/2', 'btnFast', '~/adventure.PanelAdvFast/btnFast'],
});
