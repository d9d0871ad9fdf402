import type { HelpPage, RestaurantLegals } from '@/constants/records/outlet';

/** `field` is the field of the server's response that contains the page's text. */
const pages = [
  { field: 'about_us', name: 'about_us', displayName: 'About Us' },
  { field: 'contact_us', name: 'contact_us', displayName: 'Contact Us' },
  { field: 'privacy_and_policy', name: 'privacy_policy', displayName: 'Privacy Policy' },
  { field: 'terms_and_conditions', name: 'terms_conditions', displayName: 'Terms & Conditions' },
  { field: 'return_policy', name: 'return_policy', displayName: 'Return, Refund, & Cancellation Policy' },
] as const;

/** Returns the help pages that have text. */
export const formateHelpData = ({ restaurantLegals }: { restaurantLegals?: RestaurantLegals | null }): HelpPage[] =>
  pages.flatMap(({ field, name, displayName }) => {
    const descriptionContent = restaurantLegals?.[field];
    return descriptionContent ? [{ name, displayName, descriptionContent }] : [];
  });
