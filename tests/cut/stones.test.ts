/*
 * Walks to gems on tab 4 of the hero page and to runes on tab 5. A rune goes through its detail
 * panel first, where btnChange leads to the list of items and btnEntrance to the panel in which it
 * grows.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const HEROES = '~/main.WidgetMainBottom/tabbars/1';

cutAtEachMessage({
  'four gems': [HEROES, 'tabBars/4', 'view/4/0/btnCompound', '~/gem.PanelGemCompound/bnOne'],
  'a gem taken off': [HEROES, 'tabBars/4', 'view/4/0/slotItem1', '~/recycle.PanelSelectItem/widgetInfo/btnTop'],
  'a rune taken off': [
    HEROES,
    'tabBars/5',
    'view/5/0/slotItem1',
    '~/hero2.PanelRunicDetail/btnChange',
    '~/recycle.PanelSelectItem/widgetInfo/btnTop',
  ],
  'a rune fed': [
    HEROES,
    'tabBars/5',
    'view/5/0/slotItem1',
    '~/hero2.PanelRunicDetail/btnEntrance',
    '~/runic.PanelRunicGrow/viewStack/0/cbSelect',
    '~/runic.PanelRunicGrow/viewStack/0/bnUpgrade',
  ],
});
