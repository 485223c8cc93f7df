import { cutAtEachMessage } from './cutAtEachMessage.ts';

const page = '~/rank.PanelRank/viewStack/0/0';

cutAtEachMessage({
  worship: ['widgetMainTower/gpBuilding1', `${page}/bnWorship`, '~/rank.PanelRankWorship/bnWorship'],
  'worship on all boards': ['widgetMainTower/gpBuilding1', `${page}/bn1click`],
});
