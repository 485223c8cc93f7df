/*
 * Names five walks through the game's panels and hands them to cutAtEachMessage, each walk a list
 * of steps in the order they are taken. Three start from BAG and go through the same piece of
 * armour; the last two start from the hero page.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const BAG = '~/main.WidgetMainBottom/tabbars/3';
const HEROES = '~/main.WidgetMainBottom/tabbars/1';

// The numbers after tabBar and viewStack go together: tabBar/1 leads to viewStack/1/0, and the
// walk without a tab step stays on viewStack/0/0.
cutAtEachMessage({
  'a piece enhanced': [
    BAG,
    '~/inventory.PanelInventory/tabArmor',
    '~/inventory.PanelInventory/widgetDetail/bnEnhance',
    '~/hero2.PanelArmorTrain/viewStack/0/0/bnSingle',
  ],
  'a piece refined': [
    BAG,
    '~/inventory.PanelInventory/tabArmor',
    '~/inventory.PanelInventory/widgetDetail/bnEnhance',
    '~/hero2.PanelArmorTrain/tabBar/1',
    '~/hero2.PanelArmorTrain/viewStack/1/0/bnRefine',
    '~/PanelAlert/bnOk',
  ],
  'a piece broken through': [
    BAG,
    '~/inventory.PanelInventory/tabArmor',
    '~/inventory.PanelInventory/widgetDetail/bnEnhance',
    '~/hero2.PanelArmorTrain/tabBar/2',
    '~/hero2.PanelArmorTrain/viewStack/2/0/bnBreach',
    '~/PanelAlert/bnOk',
  ],
  'all pieces enhanced': [
    '~/main.WidgetMainBottom/tabbars/1',
    'view/0/0/btnArmorMaster',
    '~/hero2.PanelArmorMaster/btnQuick',
  ],
  'a piece taken off': [HEROES, 'view/0/0/armor1', '~/hero2.PanelEquipDetail/btnTakeOff'],
});
