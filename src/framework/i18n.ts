/**
 * Interface texts that are needed before the config tables are there, or without them.
 *
 * @namespace global
 */
import { warn } from './log.ts';
import { pub } from './pub.ts';

/**
 * A translation replaces this list as a whole, given as a JSON list under `LOADING_TIPS`.
 */
const TIPS = [
  '【英雄】不同阵营的英雄各有所长，合理搭配才能攻守兼备',
  '【金币】挂机会不断积累金币，记得常回来领取',
  '【钻石】完成每日任务和成就可以获得钻石，请用在最需要的地方',
  '【竞技场】战败不会损失阵容，多调整站位再来挑战',
  '【进阶】英雄进阶后属性大幅提升，并能解锁新的技能',
  '【召唤】召唤次数越多，越容易遇到稀有的英雄',
  '【宝石】宝石可以合成更高等级，镶嵌在装备上提升属性',
  '【雕文】集齐同一套雕文，可以激活额外的套装效果',
  '【月卡】拥有月卡期间，每天都可以领取一份奖励',
  '【主政厅】在主政厅征收税金，是稳定的金币来源',
];

/** The built-in texts, which serve the language "default". */
const texts = {
  LOADING_TIPS: TIPS,
  TAG_TAIL: '{0}{1}区',
  TAG_LEAD_TAIL: '抢先{0}{1}区',
  TAG_REAL_TAIL: '正式{0}{1}区',
  TAG_TEST_TAIL: '测试{0}{1}区',
  LOGIN_ERRORS: {
    10: '帐号登陆失败',
    11: '未能获取玩家信息',
    24: '游戏有更新，请重进',
    100: '网络连接中',
    104: '网络中断',
  } as Record<number, string>,
  LOGIN_DEFAULT_ERROR: '服务器维护中',
  LOGIN_NO_SERVER: '没有服务器',
  LOGIN_MAINTENANCE: '服务器正在维护保养中, 请过一会再来~',
  LOGIN_NO_NOTICE: '暂时没有公告',
  LOGIN_SERVER_PREVIEW: '开服预告',
  LOGIN_SERVER_PREVIEW_TEXT: '{0}即将在{1}开服',
  LOADING: '载入中',
  LOAD_ITEM: '正在加载',
  LOGIN_RECOMMEND: '推荐登陆',
  RECOMMEND_LOGIN: '推荐登录',
  UNKNOWN_SERVER: '未知服务器',
  VERSION: '版本',
  LABEL_OK: '确定',
  LABEL_CANCEL: '取消',
  LABEL_TIPS: '提示',
  LABEL_LEVEL: '{0}级',
  LABEL_FULL_LEVEL: '满级',
  ERROR_SERVER: '服务器报错',
  FORBID_SERVER: '账号被封禁',
  DATE_1: '{0}月{1}日 {2}:{3}',
  DATE_2: '{0}年{1}月{2}日 {3}时{4}分',
  DATE_3: '{0}年{1}月{2}日',
  DATE_4: '{0}月{1}日 {2}时{3}分',
  DATE_5: '{0}月{1}日{2}时',
  DATE_6: '{0}月{1}日',
  DATE_7: '{0}月{1}日 {2}:{3}:{4}',
  DATE_8: '{0}年{1}月',
  TIME_1: '{0}分{1}秒',
  DURATIONS_1: ['周', '天', '小时', '分钟', '秒'],
  DURATIONS_2: ['天', '小时', '分钟', '秒'],
  DURATION_1: '1分钟',
  DURATION_MORE_THAN_WEEK: '超过一周',
  WEEK_SHORT: ['一', '二', '三', '四', '五', '六', '日'],
  CN_LIMIT_TIME: '防沉迷',
  CN_LIMIT_TIME2: '防沉迷时间2',
  lbSugguestType: '',
  lbSugguestInput: '',
  lbSugguestCharLimit: '',
  toastSuggustSuccess: '',
  NET_TIMEOUT_TITLE: '网络连接超时',
  NET_TIMEOUT_DESC: '点击重新连接游戏',
};

/**
 * The texts are spread into a new object, so `texts` itself keeps the built-in values and serves
 * `init` as the list of names that may be replaced. Readers should take members from `i18n` when
 * they need them, because a value read before `init` has finished stays the built-in one.
 */
export const i18n = {
  ...texts,

  /** Puts the chosen language's texts, the resource "preload_json", in place of the built-in ones. */
  async init(load: (resource: string) => Promise<unknown>): Promise<void> {
    if (pub.language === 'default') return;
    let translated: unknown;
    try {
      translated = await load('preload_json');
    } catch (failure) {
      // A failed load is only logged: `translated` stays undefined, the loop below finds nothing,
      // and the built-in texts remain.
      warn('preload_json', failure);
    }
    for (const [name, text] of Object.entries(translated ?? {})) {
      // The name is looked up in `texts`, not in `i18n`, so a resource with a member called "init"
      // cannot overwrite this method. Values other than strings are skipped, while an empty string
      // does replace the built-in text.
      if (typeof text === 'string' && Object.hasOwn(texts, name)) Object.assign(i18n, { [name]: parse(text) });
    }
  },
};

/** A text in brackets is a list or a record in JSON. */
function parse(text: string): unknown {
  // Only the outer brackets are tested, and the s flag lets the text between them span lines.
  if (!/^(\{.*\}|\[.*\])$/s.test(text)) return text;
  try {
    return JSON.parse(text);
  } catch {
    // A format such as "[{0}:{1}]" passes the test above but is no JSON, so it is kept as written.
    return text;
  }
}
