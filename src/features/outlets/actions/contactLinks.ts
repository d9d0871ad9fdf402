import type { Outlet } from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';
import { appLinks } from '@/platform/appLinks';

/** Does nothing if the phone has no app for the link. */
export const openExternalLink = (url: string) => void appLinks.open(url).catch(() => undefined);

export const openPhone = (number: string) => openExternalLink(`tel:${number}`);

/** Does nothing if a coordinate is missing or invalid. */
export const openInMaps = ({ latitude, longitude }: { latitude?: Amount | null; longitude?: Amount | null }) => {
  // Number() would turn `null` and '' into 0, which is a real coordinate.
  const place = [latitude, longitude].map((part) => (part === null || part === '' ? Number.NaN : Number(part)));
  if (place.every(Number.isFinite)) openExternalLink(`https://www.google.com/maps?q=${place.join(',')}`);
};

export const onPressOutletPhone = ({ outlet_address: address }: Outlet) =>
  openPhone(`${address?.country_code ?? ''} ${address?.contact_number}`);

export const onPressMap = ({ outlet_address: address }: Outlet) => openInMaps({ ...address });
