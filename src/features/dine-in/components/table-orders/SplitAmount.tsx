import { useState } from 'react';
import { View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import type { Amount } from '@/constants/records/values';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

type Sizes = readonly [whole: number, decimals: number];

interface SplitAmountProps {
  amount: Amount | null | undefined;
  /** From the usual to the smallest: the first that fits is taken. */
  sizes: readonly Sizes[];
  isAtEnd?: boolean;
}

/** Digits are this much of their size wide. */
const DIGIT = 0.62;

/** An amount whose decimals are the lesser part. */
export const SplitAmount = ({ amount, sizes, isAtEnd = false }: SplitAmountProps) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const [width, setWidth] = useState(Infinity);
  const [whole = '', decimals] = numberFixed(amount || 0).split('.');
  const widthAt = ([size, decimalSize]: Sizes) =>
    DIGIT * ((symbol.length + whole.length) * size + (decimals ? 3 * decimalSize : 0));
  const [size, decimalSize] = sizes.find((each) => widthAt(each) <= width) ?? sizes[sizes.length - 1] ?? [14, 14];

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
