/** Rankings of activities that are paid as they end, and what counts for them. */
import { exact } from '#framework/helpers/numbers';
import { countSales } from '#server/purchases';
import { runRankings } from '#server/rankings';

runRankings('openServerDay');

runRankings('rank');
countSales('rank', ({ record, pay }) => {
  record.count = exact(record.count + pay.pay);
});
