import * as drawings from './drawings';
import { type Drawing, icon, withMargin } from './icon';

const billIcon = (drawing: Drawing, size: number) => icon<'fill'>(withMargin(drawing), 'white', [size, size]);

export const NoteIcon = billIcon(drawings.noteWithPencil, 19);
export const DeliverableIcon = billIcon(drawings.checkInDisc, 16);
export const RemoveIcon = billIcon(drawings.crossInDisc, 16);
export const BagIcon = billIcon(drawings.solidBag, 18);
export const TableIcon = billIcon(drawings.solidCutlery, 18);
export const PlaceIcon = billIcon(drawings.solidPin, 18);
export const ArrowIcon = billIcon(drawings.arrowRight, 14);
export const EditIcon = billIcon(drawings.sliders, 10);
export const InfoIcon = billIcon(drawings.infoInCircle, 15);
export const ClosedIcon = billIcon(drawings.moon, 10);
export const CrossIcon = billIcon(drawings.cross, 25);
