import { useState } from 'react';
import { View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import type { Amount } from '@/constants/records/values';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

type Sizes = readonly [whole: number, decimals: number];

interface AmountWithSmallDecimalsProps {
  amount: Amount | null | undefined;
  /** From the smallest to the largest. The largest one that fits is used. */
  sizes: readonly [Sizes, ...Sizes[]];
  isAtEnd?: boolean;
}

/** Relative to the font size. */
const DIGIT_WIDTH = 0.62;

export const AmountWithSmallDecimals = ({ amount, sizes, isAtEnd = false }: AmountWithSmallDecimalsProps) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const [width, setWidth] = useState(Infinity);
  const [whole = '', decimals] = numberFixed(amount || 0).split('.');
  // The decimals are two digits and the point.
  const widthAt = ([size, decimalSize]: Sizes) =>
    DIGIT_WIDTH * ((symbol.length + whole.length) * size + (decimals ? 3 * decimalSize : 0));
  const [size, decimalSize] = sizes.findLast((each) => widthAt(each) <= width) ?? sizes[0];

  const words = { type: 'engsemibold', isNumericValue: true, color: appColors.c293142 } as const;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <AppText {...words} size={size} numberOfLines={1} style={isAtEnd && { textAlign: 'right' }}>
        {`${symbol}${whole}`}
        {decimals && <AppText {...words} size={decimalSize}>{`.${decimals}`}</AppText>}
      </AppText>
    </View>
  );
};
