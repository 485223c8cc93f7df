/** Assists and bonds. */
export default {
  '{0@colorQ} 结成 {1@color}，{2@color}': '{0@colorQ} gains {1@color}: {2@color}',
  基础属性: 'Basic stats',
  点击激活: 'Activate',
  '与{0}同在：{1}': 'With {0}: {1}',
  '佩戴{0}：{1}，{2}': 'Wearing {0}: {1}, {2}',
};
