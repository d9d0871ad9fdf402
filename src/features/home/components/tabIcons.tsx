import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

const tabIcon = (drawing: Drawing) => icon<'fill'>(withMargin(drawing), 'black', [24, 24]);

/** An outlined icon for each tab, and a filled one for when the tab is open. */
export const tabIcons = {
  home: [tabIcon(drawings.fineHouse), tabIcon(drawings.solidHouse)],
  offers: [tabIcon(drawings.percentInSeal), tabIcon(drawings.solidPercentInSeal)],
  pay: [tabIcon(drawings.receipt), tabIcon(drawings.solidReceipt)],
} as const;
