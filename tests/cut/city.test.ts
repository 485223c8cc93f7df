import { cutAtEachMessage } from './cutAtEachMessage.ts';

const BAG = '~/main.WidgetMainBottom/tabbars/3';
const TALENTS = { event: 'openTalent' };
const ALTAR = '~/talent.PanelTalentEntry/viewStack/1/0';

cutAtEachMessage({
  'unlock reward': ['wut', 'bnGet'],
  'things used': [BAG, '~/inventory.PanelInventory/widgetDetail/btnBottom'],
  'a box opened': [
    BAG,
    'lsItem/4',
    '~/inventory.PanelInventory/widgetDetail/btnTop',
    'lsItem/0',
    '~/inventory.PanelPackage/bnOk',
  ],
  'a talent': [TALENTS, '~/talent.PanelTalentEntry/viewStack/0/0/bnBuy'],
  'a hero for the altar': [
    ...[TALENTS, '~/talent.PanelTalentEntry/tabBar/1', `${ALTAR}/btnRebornAdd`],
    ...['~/regress.PanelReborn/lsItem/0', '~/regress.PanelReborn/btnConfirm', `${ALTAR}/bnReborn`],
  ],
  taxes: ['widgetMainTower/gpBuilding12', 'bnClaim'],
  'more taxes': ['widgetMainTower/gpBuilding12', 'gpCheck', 'bnClaim', 'bnClaim', '~/levy.PanelLevyBuyCount/bnBuy'],
  'a higher office': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/viewStack/0/0/btnUp',
    { asked: 'game.handler.claimTitleReward' },
  ],
  'its salary': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/viewStack/0/0/btnReward',
    '~/title.PanelMRankReward/bnClaim',
  ],
  'a captive asked': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/tabBar/1',
    '~/interior.PanelChapel/viewStack/1/0/lsContent/0/btnCallAll',
  ],
  'a visit': [
    'widgetTitleBtn',
    '~/interior.PanelChapel/tabBar/2',
    '~/interior.PanelChapel/viewStack/2/0/lsContent/0/btnFind',
  ],
  'a hero locked': [BAG, '~/inventory.PanelInventory/tabHero', '~/inventory.PanelInventory/widgetDetail/bnLock'],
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
  'idle loot': ['~/main.WidgetMainBottom/tabbars/2', 'gpChest'],
  'fast loot': ['~/main.WidgetMainBottom/tabbars/2', 'btnFast', '~/adventure.PanelAdvFast/btnFast'],
});
