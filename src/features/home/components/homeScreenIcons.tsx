import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

const homeIcon = (drawing: Drawing, width: number, height = width) =>
  icon<'fill' | 'width' | 'height'>(withMargin(drawing), '#293142', [width, height]);

export const StoreFrontIcon = homeIcon(drawings.store, 22);
export const ComingSoonIcon = homeIcon(drawings.cookingPot, 60);
