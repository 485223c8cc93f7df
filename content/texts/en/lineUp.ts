/** What the formation editors say. */
export default {
  双队出战: 'Second Team',
  '总战力 {0}': 'Power {0}',
  '上阵 {0}': 'Heroes {0}',
  没有武将的队伍不能出战: 'A team without heroes cannot fight',
  另一队还没有武将: 'The other team has no heroes yet',
  这支队伍已经满员: 'This team is full',
  出战的队伍至少要留一位武将: 'The fighting team needs at least one hero',
};
