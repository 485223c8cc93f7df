/** What letters say: features take a template, and fill it. */
import { table, texts, toast } from '../table.ts';

export const letterIds = { welcome: 1, repair: 2, rules: 3, prize: 4, unclaimed: 5, ranking: 6, tookPart: 7 } as const;

const letters = table('mail', {
  [letterIds.welcome]: {
    ICON: 'icon-mail_png',
    TITLE: '欢迎入城',
    SUBTITLE: '城门令',
    CONTENT: '一路辛苦。灯已点上，房已备好，这点盘缠先收着，明日再来找我喝茶。',
  },
  [letterIds.repair]: {
    ICON: 'icon-mail_png',
    TITLE: '修路赔礼',
    SUBTITLE: '工部',
    CONTENT: '昨夜修桥，耽误了诸位赶路，备下薄礼，请勿见怪。',
  },
  [letterIds.rules]: {
    ICON: 'icon-mail_png',
    TITLE: '城中新闻',
    SUBTITLE: '驿站',
    CONTENT: '近来夜里多了不少灯，原来是各家都在练兵。诸位出门，记得早归。',
  },
  [letterIds.prize]: {
    ICON: 'icon-mail_png',
    TITLE: '排名赏赐',
    SUBTITLE: '礼部',
    CONTENT: '你昨日名列第{0}，赏赐随信送到，请查收。',
  },
  [letterIds.unclaimed]: {
    ICON: 'icon-mail_png',
    TITLE: '未领之礼',
    SUBTITLE: '户部',
    CONTENT: '你有几份厚礼，到期仍未领取。不必担心，如今随信送到，请查收。',
  },
  [letterIds.ranking]: {
    ICON: 'icon-mail_png',
    TITLE: '榜上有名',
    SUBTITLE: '礼部',
    CONTENT: '{0}已经结榜，你名列第{1}。赏赐随信送到，请查收。',
  },
  [letterIds.tookPart]: {
    ICON: 'icon-mail_png',
    TITLE: '参与有礼',
    SUBTITLE: '礼部',
    CONTENT: '{0}已经结榜。你虽未入前列，也有一份心意随信送到，请查收。',
  },
});

export default [
  letters,
  texts({
    lbMailUnclaimed: '{0}封未领，共{1}封',
    MailEmpty: '驿使还在路上',
    lbEaimlContent: '邮件内容模板找不到',
  }),
  table('msg', [
    toast(1100, '没有可以清理的信'),
    toast(1101, '信已清理'),
    toast(1102, '没有可以领取的礼物'),
    toast(1103, '先取出礼物，再清理这封信'),
  ]),
];
