import type { HelpPage, RestaurantLegals } from '@/constants/records/outlet';

/** The server's field for each text, the page's name in the app, and its title. */
const pages = [
  ['about_us', 'about_us', 'About Us'],
  ['contact_us', 'contact_us', 'Contact Us'],
  ['privacy_and_policy', 'privacy_policy', 'Privacy Policy'],
  ['terms_and_conditions', 'terms_conditions', 'Terms & Conditions'],
  ['return_policy', 'return_policy', 'Return, Refund, & Cancellation Policy'],
] as const;

/** Returns the help pages that have text. */
export const formateHelpData = ({ restaurantLegals }: { restaurantLegals?: RestaurantLegals | null }): HelpPage[] =>
  pages.flatMap(([member, name, displayName]) => {
    const descriptionContent = restaurantLegals?.[member];
    return descriptionContent ? [{ name, displayName, descriptionContent }] : [];
  });
