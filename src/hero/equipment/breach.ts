/** @namespace hero2 */
import { table } from '#framework/table';
import { checkIsOpen } from '#ui/locks';

type Piece = { cid: number };

/** Only some pieces can ever break through. */
export const canBreach = ({ cid }: Piece): boolean => !!table.getGroup('armorBreach', cid);
export const isBreach = (piece: Piece): boolean => checkIsOpen('armorBreach') && canBreach(piece);
