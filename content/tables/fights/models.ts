/** The figures of the battlefield. */
import { everyone } from '../../art/figures/heroes.ts';
import { table } from '../table.ts';
import { modelOf } from './fighters.ts';

/** From the feet to the top of a hat, as the figures are drawn. */
const HEIGHT = 283;

export default table(
  'model',
  everyone.map((figure) => ({
    id: modelOf(figure),
    atlas: figure.id,
    scale: 1,
    height: HEIGHT * (figure.size ?? 1),
    portrait: `half-${figure.id}_png`,
  })),
);
