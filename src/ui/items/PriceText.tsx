import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

type PriceTextProps = Omit<AppTextProps, 'children'> & { amount: number };

/** The price of a dish without trailing zeros, such as 99.5, or "FREE" if it costs nothing. */
export const PriceText = ({ amount, ...text }: PriceTextProps) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const isFree = !(amount > 0);
  return (
    <AppText
      type="engsemibold"
      size={16}
      isNumericValue={!isFree}
      {...text}
      {...(isFree && { color: appColors.c00a03e })}
    >
      {isFree ? 'FREE ' : `${symbol}${amount} `}
    </AppText>
  );
};

/** The regular price, struck through next to the lower one that the guest pays. */
export const StruckPriceText = ({ amount, style, ...text }: PriceTextProps) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  return (
    <AppText
      type="regular"
      size={12}
      color={appColors.c7C7F8B}
      isNumericValue
      {...text}
      style={[{ textDecorationLine: 'line-through' }, style]}
    >
      {`${symbol}${amount}`}
    </AppText>
  );
};
