import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

const orderIcon = (drawing: Drawing, size: number) => icon<'fill' | 'size'>(withMargin(drawing), 'white', [size, size]);

export const PlacedIcon = orderIcon(drawings.solidReceipt, 20);
export const PreparingIcon = orderIcon(drawings.solidCookingPot, 20);
export const ReadyForPickUpIcon = orderIcon(drawings.solidCarrierBag, 20);
export const OnTheWayIcon = orderIcon(drawings.solidMoped, 20);
export const DeliveredIcon = orderIcon(drawings.checkInDisc, 20);
export const CancelledIcon = orderIcon(drawings.crossInDisc, 20);
export const AddressIcon = orderIcon(drawings.solidPin, 20);
export const CallIcon = orderIcon(drawings.solidHandset, 20);
export const DirectionIcon = orderIcon(drawings.arrowUp, 16);
export const CashbackIcon = orderIcon(drawings.coinsInHand, 20);
export const DineInIcon = orderIcon(drawings.solidCutlery, 24);
export const LoginIcon = orderIcon(drawings.signIn, 20);
export const StarIcon = orderIcon(drawings.star, 24);
export const FilledStarIcon = orderIcon(drawings.solidStar, 24);
export const TickCircleIcon = orderIcon(drawings.checkInCircle, 24);
export const AlertCircleIcon = orderIcon(drawings.warningInCircle, 24);
export const FoodIcon = orderIcon(drawings.bowl, 24);
export const BackIcon = orderIcon(drawings.chevronDown, 17.5);

export const OutletPinIcon = icon<'fill'>(drawings.solidPin, 'white', [30, 32]);
