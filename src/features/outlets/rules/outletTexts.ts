import { numberFixed } from '@/constants/formats';
import type { Outlet } from '@/constants/records/outlet';
import type { label as appLabel } from '@/shell/label';
import { setFirstCharacterCapital } from '@/ui/text/textCase';

export const outletAddressLine = ({ outlet_address: address }: Outlet) =>
  address &&
  [address.address_line_1, address.address_line_2, address.city, address.state].filter((part) => part).join(', ');

/** "2.50 Km away"; nothing when the list was asked for without a position. */
export const distanceText = ({ outlet_address: address }: Outlet, label: typeof appLabel) =>
  Number(address?.distance)
    ? `${numberFixed(address?.distance)} ${setFirstCharacterCapital(label('km', 'km'))} ${label('away', 'away')}`
    : undefined;
