/** What is said about bonds and assists. */
import { texts } from '../table.ts';

export default texts({
  assistRule: `上阵武将之外，还可请其他武将助战，主公升级后助战位随之增多。

助战的武将不上场，却会把自己的一份力量分给所有上阵武将；品质与星级越高，分得越多。

助战武将也算同在：上阵武将与其结有羁绊时，即可激活。`,
  lbActiveAssist: '{0@colorQ} 结成 {1@color}，{2@color}',
  lbBaseAttr: '基础属性',
  lbNoActive: '未激活',
  lbActived: '已激活',
  lbClickActive: '点击激活',
  lbFetterDesc1: '与{0}同在：{1}',
  lbFetterDesc2: '佩戴{0}：{1}，{2}',
});
