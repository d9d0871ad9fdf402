import { arrowRight, clock, foldedMap, handset } from '@/ui/icons/drawings';
import { type Drawing, icon } from '@/ui/icons/icon';

/** The map is wider than tall, so centre it in a square to keep its proportions. */
const mapInSquare: Drawing = [foldedMap[0], 20, 20, 216, 216];

export const CallStoreIcon = icon<'fill' | 'width' | 'height'>(handset, '#1F1F1F', [16, 16]);
export const GetDirectionsIcon = icon<'fill' | 'width' | 'height'>(mapInSquare, '#1F1F1F', [18, 18]);
export const ClockIcon = icon<'fill' | 'size'>(clock, '#1F1F1F', [20, 20]);
export const ArrowIcon = icon<never>(arrowRight, 'white', [20, 17]);
