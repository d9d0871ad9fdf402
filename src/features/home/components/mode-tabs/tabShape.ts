import { dimensions } from '@/ui/tokens/dimensions';

export const TAB_GAP = 5;
const rowWidth = dimensions.fullWidth - 32;

export const tabWidthOf = (count: number) => (rowWidth - TAB_GAP * (count - 1)) / count;

const PADDING = 6;
const BORDER = 1;
const CROSS_WIDTH = 15;

/** The space for a tab's name, next to the cross that marks modes that are off. */
export const nameWidthOf = (tabWidth: number, hasCross: boolean) =>
  tabWidth - 2 * (PADDING + BORDER) - (hasCross ? CROSS_WIDTH : 0);

/** The tabs and the highlight that slides over them have the same shape. */
export const tabShape = {
  box: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: PADDING,
    borderRadius: 8,
    borderCurve: 'continuous',
    borderWidth: BORDER,
  },
  letters: { type: 'engsemibold', uppercase: true },
  name: { flexShrink: 1, textAlign: 'center' },
} as const;
