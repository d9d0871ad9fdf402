import { isSameId } from '@/constants/serverValues';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { selectIsCashbackUsed } from '@/features/rewards/selectors/cartCashback';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCartOffers } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { canAddOffer } from '../rules/cartOffers';
import { CartOfferSuggestion } from './CartOfferSuggestion';
import { DiscountSeal } from './offerIcons';

const size = { width: dimensions.fullWidth - 30, height: 60 };

const selectCanAddOffer = (state: RootState) =>
  canAddOffer({
    ...state.cartState,
    isCashbackUsed: selectIsCashbackUsed(state),
    isCashbackCombinable: Boolean(state.applicationState.isShowRewardsApplyViewWithAppliedOffer),
  });

/** Returns the first offer that the server suggests, unless the guest has already applied it. */
const selectSuggestion = (state: RootState) => {
  const [nearest] = state.offerState.suggestedOffer;
  const isApplied = selectCartOffers(state).some(({ offer_id }) => isSameId(offer_id, nearest?.offer_id));
  const isEnabled = Number(state.applicationState.isEnableOfferSuggestion) === 1;
  return isEnabled && !isApplied ? nearest : undefined;
};

/** Opens the coupon list from the cart, and shows the first offer that the server suggests. */
export const ApplyDiscountView = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const canAdd = useAppSelector(selectCanAddOffer);
  const suggestion = useAppSelector(selectSuggestion);
  if (!canAdd) return null;
  return (
    <>
      <View style={styles.entry}>
        <AppTouchable isDimming hitSlop={0} onPress={() => navigation.navigate('apply-coupon-screen')}>
          <SmoothView squircleParams={{ cornerRadius: 12, cornerSmoothing: 1, fillColor: appColors.cfff }} style={size}>
            <View style={[size, styles.card, suggestion && styles.aboveSuggestion]}>
              <DiscountSeal fill={appColors.c00a03e} width={20} height={19} />
              <View style={styles.words}>
                <AppText type="bold" numberOfLines={1} color={appColors.crgba087}>
                  {capitalize(label('apply_discount'))}
                </AppText>
                <AppText type="engsemibold" numberOfLines={1} color={appColors.c7c7f8b}>
                  {`${label('explore_offers', 'Explore offers')} `}
                </AppText>
              </View>
            </View>
          </SmoothView>
        </AppTouchable>
      </View>
      {/* Without the key, the button would stay disabled when the next offer is suggested. */}
      {suggestion && <CartOfferSuggestion key={suggestion.coupon_code} />}
      <SectionSeparator separatorHeight={12} />
    </>
  );
};

const styles = StyleSheet.create({
  entry: { zIndex: 1, marginTop: 15, marginHorizontal: 15, marginBottom: 15 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.crgba0160,
  },
  aboveSuggestion: {
    borderRadius: 13,
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomWidth: 3,
    borderColor: 'rgba(0, 160, 62, 0.2)',
  },
  words: { flex: 1, gap: 3 },
});
