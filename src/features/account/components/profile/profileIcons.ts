import type { FC } from 'react';
import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, type IconProps, withMargin } from '@/ui/icons/icon';

type ProfileIcon = FC<Pick<IconProps, 'fill'>>;

const profileIcon = (drawing: Drawing, size = 22): ProfileIcon =>
  icon<'fill'>(withMargin(drawing), 'black', [size, size]);

export const profileIcons = {
  orders: profileIcon(drawings.clockTurnedBack),
  bills: profileIcon(drawings.receipt),
  addresses: profileIcon(drawings.finePin),
  payments: profileIcon(drawings.fineCreditCard),
  language: profileIcon(drawings.translation),
  help: profileIcon(drawings.questionInCircle),
  logout: profileIcon(drawings.signOut, 18),
};
