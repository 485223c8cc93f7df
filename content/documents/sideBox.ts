/** What the publisher of a mini game shows beside it: his gifts, his customer service, and his other games. */

const gifts = [
  { url: 'side-box-gift-1_png', name: '元宝×100' },
  { url: 'side-box-gift-2_png', name: '关注礼包' },
];

/** Recharged within a day, or in all. */
export const vipFrom = { day: 2000, ever: 6000 };

export const configuration = {
  on: '1',
  basics_image_url: 'side-box-icon_png',
  public_code: 'side-box-account_png',
  follow_down_words: '关注公众号，每周都有新礼包\\n回复“星图”，马上领取下面的礼物',
  follow_gift_list: gifts,
  vip_customer_service: 'side-box-vip_png',
  vip_wx: 'yanhai-vip',
  vip_box_list: gifts,
  x: `${vipFrom.day}`,
  y: `${vipFrom.ever}`,
  game_center_image_url: 'side-box-games_png',
  vip_customer_service_not_add: 'side-box-qr_png',
  vip_qrcode: 'side-box-code_png',
};

const TITLES = [
  ...['剑客行', '骰子王', '高塔守卫', '孵蛋达人', '寻宝图', '铁壁', '元宵灯会', '红宝石'],
  ...['小小国王', '炼药师', '夺旗', '打铁铺', '书中仙', '钟楼', '密室钥匙'],
];

/** Each opens in one of three ways: as a mini game, as a picture, as a talk. */
export const games = TITLES.map((title, i) => ({
  icon: `side-box-game-${i + 1}_png`,
  title,
  game_id: `${i + 1}`,
  tunnel_id: 'yanhai',
  jump_appid: `sample-${i + 1}`,
  jump_path: 'index',
  jump_type: `${i % 3}`,
  preview_img: `side-box-game-${i + 1}_png`,
  kf_session: `game-${i + 1}`,
}));

/** Of his customer service: for those who may write to it, and for all others. */
export const buttons = { copyButton: 'side-box-copy_png', vipButton: 'side-box-get_png' };
