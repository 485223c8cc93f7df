/** Rankings of some days. */
export default {
  榜上有名: 'Ranked',
  '{0}已经结榜，你名列第{1}。赏赐随信送到，请查收。':
    '{0} has ended, and you took place {1}. Your reward comes with this letter.',
  '{0}已经结榜。你虽未入前列，也有一份心意随信送到，请查收。':
    '{0} has ended. Not among the first this time, but this letter brings you something all the same.',
};
