import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { ArrowIcon } from '@/features/outlets/components/storeIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { openBillPayment } from '../../actions/openBillPayment';
import { selectBillFigures } from '../../selectors/selectBillFigures';

/** The pay button of the bill form. Guests who have to log in first return to `screen`. */
export const Footer = ({ screen }: { screen: 'home' | 'dine-in-billing-screen' }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { grandTotal, isPayButtonDisable } = useAppSelector(selectBillFigures);
  const isDisabled = isLoggedIn && isPayButtonDisable;

  return (
    <PressGuard>
      <AppTouchable
        isDimming
        hitSlop={0}
        disabled={isDisabled}
        onPress={() => dispatch(openBillPayment(screen))}
        style={[styles.button, { backgroundColor: brandColor }, isDisabled && styles.disabled]}
      >
        {isLoggedIn ? (
          <>
            <View style={styles.words}>
              <AppText size={16} type="bold" isNumericValue color={appColors.cfff}>
                {`${symbol}${grandTotal}`}
              </AppText>
              <AppText size={10} uppercase color={appColors.cfff}>
                {label('total', 'total')}
              </AppText>
            </View>
            <AppText size={16} type="engsemibold" color={appColors.cfff}>
              {capitalize(label('pay_now', 'pay now'))}
            </AppText>
            <ArrowIcon />
          </>
        ) : (
          <AppText size={16} type="engsemibold" color={appColors.cfff}>
            {label('login', 'Login')}
          </AppText>
        )}
      </AppTouchable>
    </PressGuard>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 55,
    marginHorizontal: 15,
    marginVertical: 10,
    paddingHorizontal: 18,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  disabled: { opacity: 0.4 },
  words: { flex: 1 },
});
