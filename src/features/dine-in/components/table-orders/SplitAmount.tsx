import { numberFixed } from '@/constants/formats';
import type { Amount } from '@/constants/records/values';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface SplitAmountProps {
  amount: Amount | null | undefined;
  size: number;
  decimalSize: number;
  color?: string;
}

/** An amount whose decimals are the lesser part. */
export const SplitAmount = ({ amount, size, decimalSize, color = appColors.c293142 }: SplitAmountProps) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const [whole, decimals] = numberFixed(amount || 0).split('.');
  return (
    <AppText size={size} type="engsemibold" isNumericValue color={color} numberOfLines={1} adjustsFontSizeToFit>
      {`${symbol}${whole}`}
      {decimals && (
        <AppText size={decimalSize} type="engsemibold" isNumericValue color={color}>
          {`.${decimals}`}
        </AppText>
      )}
    </AppText>
  );
};
