import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

type PriceTextProps = Omit<AppTextProps, 'children'> & { amount: number };

/** What a dish costs, in its shortest form: 120, 99.5. What costs nothing is free. */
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

/** The higher price that the guest doesn't pay. */
export const StruckPriceText = ({ amount, style, ...text }: PriceTextProps) => (
  <AppText
    type="regular"
    size={12}
    color={appColors.c7C7F8B}
    isNumericValue
    {...text}
    style={[{ textDecorationLine: 'line-through' }, style]}
  >
    {`${useAppSelector(selectCurrencySymbol)}${amount}`}
  </AppText>
);
