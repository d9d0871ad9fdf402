import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

const tabIcon = (drawing: Drawing) => icon<'fill'>(withMargin(drawing), 'black', [24, 24]);

/** The icons of the tabs. The open tab's icon is filled. */
export const tabIcons = {
  home: { outlined: tabIcon(drawings.fineHouse), filled: tabIcon(drawings.solidHouse) },
  offers: { outlined: tabIcon(drawings.percentInSeal), filled: tabIcon(drawings.solidPercentInSeal) },
  pay: { outlined: tabIcon(drawings.receipt), filled: tabIcon(drawings.solidReceipt) },
};
