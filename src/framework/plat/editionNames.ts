/**
 * The publishers' editions, and what the game asks of the one that runs.
 *
 * @namespace kexSDK
 */

const named = <N extends string>(...names: N[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Name in N]: Name };

/** The page parameter `sdk` names one of them. */
export const PlatName = named(
  ...(['Brel', 'BrelWeb', 'BrelH5UWP', 'BrelH5', 'BrelWebVn'] as const),
  ...(['tralla', 'trallaIOS', 'trallaTest', 'trallaH5', 'trallaH5Test'] as const),
  ...(['qqGame', 'ruvo', 'ruvoIOS', 'ferroSdk', 'ferroSdkIOS', 'dorvan', 'dorvanIOS', 'yuenan', 'yuenanIOS'] as const),
  ...(['koreaAnd', 'koreaAndTest', 'koreaIOS', 'caddo', 'caddoIOS', 'caddoH5', 'ombret', 'mirow', 'mirowIOS'] as const),
  ...(['tessikAnd', 'tessikIOS', 'censor', 'pashet', 'varidi'] as const),
);

/** The adapter's operation that answers whether the edition has it. */
export const Feature = {
  FEATURE_SEND_TO_DESKTOP: 'support_send_to_desktop',
  FEATURE_SHARE: 'support_active_share',
  FEATURE_FB_SHARE: 'support_fb_share',
  FEATURE_ASSESS: 'support_assess',
  FEATURE_FOLLOW: 'support_follow',
  FEATURE_COLOR_SIGN: 'support_color_sign',
  FEATRUE_SUPPORT_NOTICE: 'support_notice',
  FEATURE_FORUM: 'support_forum',
  FEATURE_ACTIVE_SHARE: 'support_active_share',
  FEATURE_OPEN_GIFT: 'support_open_gift',
  FEATURE_SET_CLIPBOARD: 'support_set_clipboard',
  FEATURE_ACTIVE_LOGOUT: 'support_active_logout',
  FEATURE_DOWNLOAD_APP: 'support_download_app',
  FEATURE_INVITE: 'support_invite',
  FEATURE_IS_AUDIT: 'is_aduit',
  FEATRUE_SUPPORT_ADV: 'support_adv',
  FEATRUE_SUPPORT_BINDIDCARD: 'support_bindIdCard',
  IS_IN_APP: 'is_in_app',
  Feature_NEED_IDCARD: 'need_IDCard',
  Feature_ANSWER: 'need_answer',
  Feature_ACCOUNT: 'support_account',
  Feature_CHAT_GROUP: 'support_chat_group',
} as const;

/** What somebody writes by itself is checked against these lists. */
export type Edition = keyof typeof PlatName;
export type FeatureKey = (typeof Feature)[keyof typeof Feature];

export const CADDO_EDITIONS: readonly Edition[] = ['caddo', 'caddoIOS', 'caddoH5'];
