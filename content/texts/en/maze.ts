/** The maze: what is said there, and who and what is met. */
export default {
  '剩余 {0}次': 'Left: {0}',
  '共{0}层': 'Floors: {0}',
  '推荐战力 {0}': 'Advised power: {0}',
  '离阵之后，此行便告结束，未开的宝箱也会随灯熄灭。确定离去？':
    'If you leave now, this run is over, and chests that you have not opened stay shut. Leave?',
  上锁的宝箱: 'Locked Chest',
  '先做到这件事，锁自会开': 'Do this first, and the lock opens',
  幽冥秘境: 'Secret Maze',
  秘境宝箱: 'Secret Chest',
  '开启宝箱，以下尽归你有': 'Everything in it is yours',
  支付后即可开启: 'Opens as soon as it is paid',
  '至尊{0}级可开启': 'Opens at SVIP {0}',
  全军得此灯火相助: 'This lantern helps all your heroes',
  '{0}武将得此灯火相助': 'This lantern helps your {0} heroes',
  '{0}{1}武将得此灯火相助': 'This lantern helps your {0} {1} heroes',
  前去完成: 'Go there',
  '转一转，让两桥相接': 'Turn it until the bridges meet',
  '桥通了，走过去': 'The way is open: go',
  [`两块石板的桥相接，方可通行。点石板一角的圆钮，可将它转动四分之一圈；脚下的石板、楼梯与阵主所在之处转不动。
击败守军才能站上他们的石板。败了退回原处，可重整再战。
灯火会为武将添力，直到离阵为止；货郎与高人只等一会儿。
到达最后一层，击败阵主，来时的石板便化为出口。从那里离阵，此关便可扫荡。`]: `You can go where the bridges of two slabs meet. The round button on a slab turns it by a quarter. The slab on which you stand, stairs and the master's slab lie fast.
Beat the guards to step on their slabs. If you lose, you go back and can try again.
Lanterns make your heroes stronger until you leave. Pedlars and hermits do not wait for long.
Beat the master of the last layer, and the slab where you began is the way out. Whoever leaves there can sweep the stage.`,
  '通过第{0}关后，此门方开': 'This door opens after stage {0}',
  今日入阵次数已用完: 'No runs are left today',
  你的灯还在另一座迷阵里亮着: 'Your lantern still burns in another maze',
  '太远了，只能走到相邻的石板': 'Too far. Go to a slab beside you',
  '桥未相接，先转动石板': 'The bridges do not meet. Turn the slab',
  开箱的条件尚未达成: 'The chest still waits for something',
  货郎已经走了: 'The pedlar has gone',

  寒潭龙窟: 'Dragon Pool',
  古陵幽宫: 'Silent Tomb',
  '石不动，路在动': 'Stones stay, ways move',
  水底有灯: 'Lights under the water',
  '墓中灯火，千年未熄': 'Lamps a thousand years old',
  '22级至32级': 'Levels 22 to 32',
  '38级至50级': 'Levels 38 to 50',
  '66级至90级': 'Levels 66 to 90',
  在阵中击败2名守军: 'Beat 2 guards in the maze',
  在阵中击败3名守军: 'Beat 3 guards in the maze',
  征税2次: 'Collect taxes twice',
  在千层塔挑战或扫荡1次: 'Fight or sweep once in the Pagoda',
  在每日副本挑战或扫荡1次: 'Fight or sweep once in a lantern',
};
