/** What is said about bonds and assists. */
import { texts } from '../table.ts';

export default texts({
  lbActiveAssist: '{0@colorQ} 结成 {1@color}，{2@color}',
  lbBaseAttr: '基础属性',
  lbNoActive: '未激活',
  lbActived: '已激活',
  lbClickActive: '点击激活',
  lbFetterDesc1: '与{0}同在：{1}',
  lbFetterDesc2: '佩戴{0}：{1}，{2}',
});
