import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLoginNextScreen, toggleApplyRewardsModal, toggleLoginModal } from '@/store/setters/modals';
import { selectCurrencySymbol, selectSecondaryColor } from '@/store/slices/applicationState';
import { selectCartOffers } from '@/store/slices/cartState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { PlusSize8Svg, PokerCoinSvg } from '@/ui/icons/icons';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { isNonZero } from '../rules/amounts';
import { selectCanUseCashback, selectCartCashback, selectIsCashbackBusy } from '../selectors/cartCashback';
import { CartSectionLoader } from './CartSectionLoader';

/**
 * Shows a plus sign between the cashback card and the offers below it, or a separator if the cart's offers can't be
 * combined with others.
 */
const Connector = () => {
  const isApart = useAppSelector(
    (state) => selectCartOffers(state).length > 0 && !state.cartState.isOfferClubbingAllowed,
  );
  if (isApart) return <SectionSeparator separatorHeight={12} />;
  return (
    <View style={styles.disc}>
      <PlusSize8Svg fill={appColors.cgray} />
    </View>
  );
};

const useSecondLine = (isLoggedIn: boolean, hasBalance: boolean) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  if (!isLoggedIn) return label('please_login_to_use_cashback', 'Please login to use cashback');
  if (hasBalance) return label('apply_cashback_desc', 'apply_cashback_desc');
  return setFirstCharacterCapital(
    `${label('you_have', 'you have')} ${symbol}0 ${label('cashback_balance', 'cashback balance')}`,
  );
};

const Entry = () => {
  const dispatch = useAppDispatch();
  const route = useRoute();
  const label = useLabel();
  const cashbackData = useAppSelector(selectCartCashback);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const isBusy = useAppSelector(selectIsCashbackBusy);
  const hasBalance = isNonZero(cashbackData.current_cashback);
  const secondLine = useSecondLine(isLoggedIn, hasBalance);
  const isEnabled = !isLoggedIn || hasBalance;
  const color = isEnabled ? appColors.crgba087 : appColors.cgray;

  const onPressUseRewardsPoints = () => {
    if (isLoggedIn) {
      dispatch(toggleApplyRewardsModal({ isVisible: true, cashbackData }));
      return;
    }
    dispatch(setLoginNextScreen(route.name));
    dispatch(toggleLoginModal({ isVisible: true }));
  };
  return (
    <AppTouchable isDimming disabled={!isEnabled} hitSlop={0} onPress={onPressUseRewardsPoints} style={styles.entry}>
      <SmoothView
        squircleParams={{
          cornerRadius: 12,
          cornerSmoothing: 1,
          fillColor: isEnabled ? getBrandColorWithOpacity(0.1, secondaryColor) : appColors.cebebeb,
        }}
        style={[size, styles.card]}
      >
        <View>
          <PokerCoinSvg fill={color} />
        </View>
        <View style={styles.words}>
          <AppText type="bold" numberOfLines={1} color={color}>
            {label('apply_cashback', 'Apply cashBack')}
          </AppText>
          <AppText type="engsemibold" numberOfLines={1} color={appColors.crgba062}>
            {secondLine}
          </AppText>
        </View>
      </SmoothView>
      {isBusy && <CartSectionLoader />}
    </AppTouchable>
  );
};

/** Opens the sheet that applies cashback to the cart. Guests have to log in first. */
export const ApplyCashbackView = () => {
  if (!useAppSelector(selectCanUseCashback)) return null;
  return (
    <>
      <Entry />
      <Connector />
    </>
  );
};

const size = { width: dimensions.fullWidth - 30, height: 60 };

const DISC = 22;
/** Space between this card and the next. */
const GAP = 15;

const styles = StyleSheet.create({
  entry: { marginTop: 15, marginHorizontal: 15 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16 },
  words: { flex: 1, gap: 3 },
  disc: {
    alignSelf: 'center',
    zIndex: 2,
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    // Centres the disc in the gap, and makes it take up no space.
    marginTop: (GAP - DISC) / 2,
    marginBottom: -(GAP + DISC) / 2,
    borderRadius: DISC,
    backgroundColor: appColors.cfff,
  },
});
