/** Offers that turn up on the way. */
export default {
  奇遇: 'Encounter',
  高人相赠: "A Hermit's Gift",
  过路商船: 'Passing Merchant',
  '只要战力足够，便将此物相赠': 'Show enough power, and this is yours',
  '商船就要起锚，过时不候': 'The ship weighs anchor soon',
  '所需战力 {0}': 'Power needed: {0}',
  '当前战力 {0}，还差一些': 'Your power: {0}. Not quite yet',
  '当前战力 {0}': 'Your power: {0}',
  '剩余 {0}': '{0} left',
  战力不足: 'Not enough power',
  就此别过: 'Decline',
};
