import type { Outlet } from '@/constants/records/outlet';
import { appLinks } from '@/platform/appLinks';

/** Phones without an app for the address do nothing. */
const open = (url: string) => void appLinks.open(url).catch(() => undefined);

export const onPressOutletPhone = ({ outlet_address: address }: Outlet) =>
  open(`tel:${address?.country_code ?? ''} ${address?.contact_number}`);

export const onPressMap = ({ outlet_address: address }: Outlet) =>
  open(`https://www.google.com/maps?q=${address?.latitude},${address?.longitude}`);
