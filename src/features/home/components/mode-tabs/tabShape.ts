import { dimensions } from '@/ui/tokens/dimensions';

export const TAB_GAP = 5;
const rowWidth = dimensions.fullWidth - 32;

export const tabWidthOf = (count: number) => (rowWidth - TAB_GAP * (count - 1)) / count;

/** Tabs and the mark that slides over them are of one shape. */
export const tabShape = {
  box: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 8,
    borderCurve: 'continuous',
    borderWidth: 1,
  },
  text: { size: 16, type: 'engsemibold', uppercase: true },
} as const;
