/** Two meals a day. */
export default {
  用膳: 'Meals',
  午膳: 'Lunch',
  晚膳: 'Dinner',
  '开饭了！': 'Come and eat!',
  '每日两餐，趁热入席\n吃饱喝足，再上沙场': 'Two meals a day, while they are hot.\nThen back to the field!',
  '{0} 开席': 'Served {0}',
};
