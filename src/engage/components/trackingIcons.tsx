import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';
import { appColors } from '@/ui/tokens/colors';

const trackingIcon = (drawing: Drawing) => icon<'size'>(withMargin(drawing), appColors.c293142, [30, 30]);

export const PhoneIcon = trackingIcon(drawings.mobile);
export const HeartIcon = trackingIcon(drawings.heart);
export const MegaphoneIcon = trackingIcon(drawings.megaphone);
export const StoreIcon = trackingIcon(drawings.fineStore);
