import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

const menuIcon = (drawing: Drawing, size: number) => icon<'fill' | 'size'>(withMargin(drawing), 'black', [size, size]);

export const InfoSvg = menuIcon(drawings.infoInCircle, 20);
export const ShareSvg = menuIcon(drawings.share, 20);
export const MenuSvg = menuIcon(drawings.cutlery, 16);
export const ArrowSvg = menuIcon(drawings.arrowRight, 18);
export const PhoneSvg = menuIcon(drawings.solidHandset, 16);
export const PopularSvg = menuIcon(drawings.trendUp, 18);
export const ClearSvg = menuIcon(drawings.crossInDisc, 20);
export const FoodLicenceSvg = menuIcon(drawings.solidCheckInSeal, 14);
