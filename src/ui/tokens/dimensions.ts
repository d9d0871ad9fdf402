import { screen } from '@/platform/screen';
import { system } from '@/platform/system';

/**
 * Measured only once, when the app starts, because style sheets are created with these sizes. The height is that of the
 * whole screen, the width that of the window.
 */
export const dimensions = { fullHeight: screen.full.height, fullWidth: screen.window.width };

/** The height of Android's navigation bar. */
export const navbarHeight = screen.full.height - screen.window.height;

/** Screens this tall have rounded corners and, on iOS, a home indicator instead of a button. */
export const IS_HAS_HEIGHT_GREATER = dimensions.fullHeight >= 812;

/** The padding below the buttons of bottom panels. Despite its name, not a function. */
export const getBottomUniversalPadding = system === 'ios' && IS_HAS_HEIGHT_GREATER ? 0 : 15;

/** The height of the tab bar, without the space for the home indicator below it. */
export const TAB_ROW_HEIGHT = 50;

/** How slowly lists stop scrolling. */
export const DECELERATION_RATE = system === 'ios' ? 0.998 : 0.99;

/** Text ignores the font size in the phone's settings, because larger text would be cut off by fixed heights. */
export const isAllowfontScale = false;

export const ONE_GRID = 'one';
export const TWO_GRID = 'two';
export const THREE_GRID = 'three';
/** The names of the layouts by number of columns. */
export const grids = { 1: ONE_GRID, 2: TWO_GRID, 3: THREE_GRID } as const;

/** The server sends this for category tiles with their text at the top left. */
export const GRADIENT_TOP_LEFT = 'top-left';

export const loaderColor = { primaryColor: '#f3f3f3', secondaryColor: '#ecebeb' };
