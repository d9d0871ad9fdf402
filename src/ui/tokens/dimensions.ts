import { screen } from '@/platform/screen';
import { system } from '@/platform/system';

/**
 * Sizes taken once, as the app starts: style sheets are built with them at load, so they don't follow the window later.
 * The height is the whole screen's, the width the window's.
 */
export const dimensions = { fullHeight: screen.full.height, fullWidth: screen.window.width };

/** What Android's own navigation bar takes. */
export const navbarHeight = screen.full.height - screen.window.height;

/** Screens this tall have rounded corners and, on iOS, a home indicator instead of a button. */
export const IS_HAS_HEIGHT_GREATER = dimensions.fullHeight >= 812;

export const getBottomUniversalPadding = system === 'ios' && IS_HAS_HEIGHT_GREATER ? 0 : 15;

/** The row of tabs, without the home indicator below it. */
export const TAB_ROW_HEIGHT = 50;

/** How slowly a list that was flung comes to rest. */
export const DECELERATION_RATE = system === 'ios' ? 0.998 : 0.99;

/** Texts keep their size whatever the phone's font-size setting says: fixed heights would cut them. */
export const isAllowfontScale = false;

export const ONE_GRID = 'one';
export const TWO_GRID = 'two';
export const THREE_GRID = 'three';
/** The layout's name by its number of columns. */
export const grids = { 1: ONE_GRID, 2: TWO_GRID, 3: THREE_GRID } as const;

/** The place on a category tile that puts its text at the top left. */
export const GRADIENT_TOP_LEFT = 'top-left';

export const loaderColor = { primaryColor: '#f3f3f3', secondaryColor: '#ecebeb' };
