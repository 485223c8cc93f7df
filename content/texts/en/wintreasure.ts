/** Fights for treasures. */
export default {
  夺宝战报: 'Treasure Fights',
  还没有夺过宝: 'No fights for treasure yet',
};
