import { screen } from './screen';
import { system } from './system';

/** These iPhones have a home button, and need less room at the bottom. */
const isShortIphone = system === 'ios' && screen.full.height < 812;
const isTallIphone = system === 'ios' && !isShortIphone;

export const BOTTOM_TAB_BAR_HEIGHT = isTallIphone ? 88 : 50;
export const BOTTOM_TAB_BAR_HEIGHT_WITH_INTERNET_ERROR_VIEW = isShortIphone ? 46 : 86;
