import * as drawings from '@/ui/icons/drawings';
import { icon } from '@/ui/icons/icon';

export const DiscountSeal = icon<'fill' | 'width' | 'height'>(drawings.solidPercentInSeal, 'white', [30, 30]);

export const CheckMark = icon<'fill' | 'width' | 'height'>(drawings.check, 'black', [13, 10]);

export const CopiedMark = icon<'fill' | 'width' | 'height'>(drawings.checkInDisc, 'green', [30, 30]);
