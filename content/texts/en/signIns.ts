/** Signing for a week. */
export default {
  剩余时间: 'Time left',
  点灯: 'Light it',
  '一夜点一盏，盏盏有礼': 'Light one a night. Each has a gift.',
  '每天可点亮当日的灯，领取灯下的礼物；错过的灯不能补点。\n灯市每夜上一份新礼，次日仍可购买。':
    "Each day you can light that day's lantern and take the gift below it. A missed one stays dark.\nEach night the fair has a new offer, which is there until the next one ends.",
};
