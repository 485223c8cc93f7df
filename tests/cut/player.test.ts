/*
 * Walks that change the player's name or portrait, redeem a code or send a letter. A step that is
 * a pair names a text field and what is typed there, such as 'Zilong'.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  rename: [
    'imHeadBox',
    '~/player.PanelPlayerInfo/bnModifyname',
    ['~/player.PanelChangeName/txNickName', 'Zilong'],
    '~/player.PanelChangeName/bnOk',
  ],
  portrait: [
    'imHeadBox',
    '~/player.PanelPlayerInfo/bnSetting',
    '~/player.PanelChangeIcon/viewStack/0/0/lsIcon/1',
    '~/player.PanelChangeIcon/btnConfirm',
  ],
  'gift code': ['gpBottomLeft/__dic/ord1', ['etKeyCode', 'TAOYUAN'], 'bnConvert'],
  letter: ['gpBottomLeft/__dic/ord1', 'bnSuggest', 'choiceTable4', ['etContent', '多开几座酒肆吧'], 'bnSend'],
});
