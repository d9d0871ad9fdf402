import { useState } from 'react';
import { View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import type { Amount } from '@/constants/records/values';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface FontSizes {
  whole: number;
  decimals: number;
}

interface AmountWithSmallDecimalsProps {
  amount: Amount | null | undefined;
  /** From the smallest to the largest. The largest one that fits is used. */
  sizes: readonly [FontSizes, ...FontSizes[]];
  isRightAligned?: boolean;
}

/** Relative to the font size. */
const DIGIT_WIDTH = 0.62;

export const AmountWithSmallDecimals = ({ amount, sizes, isRightAligned }: AmountWithSmallDecimalsProps) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const [availableWidth, setAvailableWidth] = useState(Infinity);
  const [whole = '', decimals = ''] = numberFixed(amount || 0).split('.');
  const wholeText = `${symbol}${whole}`;
  const decimalText = decimals && `.${decimals}`;
  const widthAt = (size: FontSizes) =>
    DIGIT_WIDTH * (wholeText.length * size.whole + decimalText.length * size.decimals);
  const fontSize = sizes.findLast((size) => widthAt(size) <= availableWidth) ?? sizes[0];

  const textProps = { type: 'engsemibold', isNumericValue: true, color: appColors.c293142 } as const;
  return (
    <View onLayout={({ nativeEvent }) => setAvailableWidth(nativeEvent.layout.width)}>
      <AppText {...textProps} size={fontSize.whole} numberOfLines={1} style={isRightAligned && { textAlign: 'right' }}>
        {wholeText}
        {decimalText && (
          <AppText {...textProps} size={fontSize.decimals}>
            {decimalText}
          </AppText>
        )}
      </AppText>
    </View>
  );
};
