import { dimensions } from '@/ui/tokens/dimensions';

export const TAB_GAP = 5;
const rowWidth = dimensions.fullWidth - 32;

/** Tabs share the row; without tabs there is no width to speak of. */
export const tabWidthOf = (count: number) => (count > 0 ? (rowWidth - TAB_GAP * (count - 1)) / count : 0);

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
