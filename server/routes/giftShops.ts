/** Two shops that last a short while. */
import { sellBundles } from '#server/activities';

sellBundles('magicStore');
sellBundles('timeSale');
