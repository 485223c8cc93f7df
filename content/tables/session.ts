/** What the player is told when the connection or the server fails. TYPE: 1 a line in the log, 2 a toast, 3 a box. */
import { box, table, toast } from './table.ts';

const log = (id: number, TEXT: string) => ({ id, TYPE: 1, TEXT });
/** Its button raises an event. */
const act = (id: number, TEXT: string, LBYES: string, FUNC: string) => box(id, TEXT, { LBYES, FUNC });

export default table('msg', [
  toast(2, '这项功能尚未开放'),
  toast(10, '未能连接账号服务'),
  toast(11, '账号或密码不正确'),
  toast(12, '退出账号失败'),
  toast(13, '账号已退出，请重新登录'),
  log(18, '账号服务出错'),
  act(20, '你已离线：账号在别处登录，或很久没有操作。', '重新登录', 'doLogout'),
  act(21, '网络一直没有恢复，请检查后再试。', '重新连接', 'reconn'),
  act(25, '服务器已更新，请重新登录。', '重新登录', 'doLogout'),
  toast(26, '账号被封禁'),
  log(100, '网络未连接'),
  toast(102, '操作太频繁，请稍候'),
  log(103, '旁路服务没有回应'),
  log(104, '网络中断'),
  log(105, '收到的数据无法解读'),
  log(106, '尚未登录'),
  toast(502, '这个区服暂时无法进入'),
  toast(2051, '服务器繁忙，请稍后再试'),
  toast(2052, '服务器正在维护'),
]);
