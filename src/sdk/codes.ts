/**
 * Results of the account service and of the SDK.
 *
 * @namespace kexSDK
 */

/** What the log says to a code; players never read it. */
export const CODE_DICT: Readonly<Record<number, string>> = {
  0: 'OK',
  101: '用户取消操作',
  150: '操作过于频繁',
  151: '密码无效',
  152: '用户名无效',
  201: 'SDK尚未初始化',
  202: '支付前必须先登录',
  203: '当前渠道不支持此功能',
  225: '游戏id无效',
  240: '校验错误',
  241: '渠道号错误',
  242: 'session无效',
  243: 'code无效',
  244: '参数无效',
  245: '缺少订单号',
  246: '订单无效',
  247: '金额错误',
  248: '重复订单',
  250: '没有权限',
  251: '订单不存在',
  255: '不支持操作',
  301: '签名校验错误',
  302: '渠道编号不正确',
  303: '登录参数不正确',
  304: '渠道参数配置错误',
  341: '签名错误',
  342: 'session过期',
  343: 'salt reset',
  401: '网络错误',
  402: '渠道报错',
  403: '请重新登录',
  501: '渠道实现没有指定登录模式',
};

/** Those that the client gives or looks for. */
export const SdkCode = {
  noAdapter: 201,
  notLoggedIn: 202,
  noOperation: 203,
  sessionInvalid: 242,
  sessionExpired: 342,
  requestFailed: 401,
} as const;

/** What adapters give and take. */
export const KexCode = {
  OK: 0,
  FAIL: -1,
  PENDING: -2,
  INIT_FAIL: -1,
  LOGIN_CANCEL: -1,
  LOGIN_ERROR: -2,
  RESUME: 1,
  EXIT: 2,
} as const;
