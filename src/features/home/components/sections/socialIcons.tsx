import * as drawings from '@/ui/icons/drawings';
import { type Drawing, icon, withMargin } from '@/ui/icons/icon';

const logo = (drawing: Drawing) => icon<'fill'>(withMargin(drawing), '#293142', [32, 32]);

/** The keys are the names of the links in the restaurant's settings. */
export const socialIcons: { [mediaName: string]: ReturnType<typeof logo> } = {
  link_for_twitter: logo(drawings.twitter),
  link_for_instagram: logo(drawings.instagram),
  link_for_facebook: logo(drawings.facebook),
  link_for_linkedin: logo(drawings.linkedin),
  link_for_snapchat: logo(drawings.snapchat),
  link_for_youtube: logo(drawings.youtube),
};
