export default {
  '主公，看末将破阵！': 'My lord, watch me break their line!',
};
