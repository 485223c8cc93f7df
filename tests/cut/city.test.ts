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
  'a piece enhanced': [
    BAG,
    '~/inventory.PanelInventory/tabArmor',
    '~/inventory.PanelInventory/widgetDetail/bnTrain',
    '~/hero2.PanelArmorTrain/viewStack/0/0/bnSingle',
  ],
  'a piece refined': [
    BAG,
    '~/inventory.PanelInventory/tabArmor',
    '~/inventory.PanelInventory/widgetDetail/bnTrain',
    '~/hero2.PanelArmorTrain/tabBar/1',
    '~/hero2.PanelArmorTrain/viewStack/1/0/bnRefine',
    '~/kui.PanelAlert/bnOk',
  ],
  'idle loot': ['~/main.WidgetMainBottom/tabbars/2', 'gpChest'],
  'fast loot': ['~/main.WidgetMainBottom/tabbars/2', 'btnFast', '~/adventure.PanelAdvFast/btnFast'],
});
