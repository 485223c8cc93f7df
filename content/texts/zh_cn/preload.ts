/** Interface texts of the time before the tables are loaded, where this world says something of its own. */
export default {
  LOADING_TIPS: [
    '【英雄】上阵的武将越齐整，阵容羁绊越强。',
    '【金币】城中每日征税，离线也有收益。',
    '【召唤】观星台上的星光，会带来远方的名将。',
    '【竞技场】每日对手不同，先看清阵型再出手。',
    '【宝石】同样的宝石四颗可合成更高一级。',
    '【符文】符文成套，威力倍增。',
  ],
  lbSugguestType: '请选择问题的类型',
  lbSugguestInput: '请写下你的问题',
  lbSugguestCharLimit: '最多写一千个字',
  toastSuggustSuccess: '已送达，多谢！',
};
