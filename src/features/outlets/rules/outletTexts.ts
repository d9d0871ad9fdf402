import { numberFixed } from '@/constants/formats';
import type { Outlet, OutletAddress } from '@/constants/records/outlet';
import type { Label } from '@/shell/label';
import { setFirstCharacterCapital } from '@/ui/text/textCase';

type PostalAddress = Pick<OutletAddress, 'address_line_1' | 'address_line_2' | 'city' | 'state'>;

export const postalLine = ({ address_line_1, address_line_2, city, state }: PostalAddress) =>
  [address_line_1, address_line_2, city, state].filter(Boolean).join(', ');

export const outletAddressLine = ({ outlet_address: address }: Outlet) => address && postalLine(address);

/** For example "2.50 Km away". Returns `undefined` if the distance is unknown. */
export const distanceText = ({ outlet_address: address }: Outlet, label: Label) =>
  Number(address?.distance)
    ? `${numberFixed(address?.distance)} ${setFirstCharacterCapital(label('km', 'km'))} ${label('away', 'away')}`
    : undefined;
