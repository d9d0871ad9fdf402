import type { Outlet } from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';
import { appLinks } from '@/platform/appLinks';

/** Phones without an app for the address do nothing. */
export const openLink = (url: string) => void appLinks.open(url).catch(() => undefined);

export const openPhone = (number: string) => openLink(`tel:${number}`);

/** A place without both numbers opens nothing. */
export const openPlace = ({ latitude, longitude }: { latitude?: Amount | null; longitude?: Amount | null }) => {
  const place = [latitude, longitude].map((part) => (part === null || part === '' ? Number.NaN : Number(part)));
  if (place.every(Number.isFinite)) openLink(`https://www.google.com/maps?q=${place.join(',')}`);
};

export const onPressOutletPhone = ({ outlet_address: address }: Outlet) =>
  openPhone(`${address?.country_code ?? ''} ${address?.contact_number}`);

export const onPressMap = ({ outlet_address: address }: Outlet) => openPlace({ ...address });
