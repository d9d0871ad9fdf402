import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import { getPriceToLineThough, type PriceRecord } from '@/constants/prices';
import type { Flag } from '@/constants/records/values';
import { unitPriceOf } from '@/features/cart/rules/unitPriceOf';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { dishDetails, type Portion } from '@/features/menu/rules/dishDetails';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol, selectLanguageId } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { plainAmount } from '../rules/plainAmount';
import { TickMark } from './ChoiceMark';

interface SuggestionItemProps extends Pick<
  PriceRecord,
  'price' | 'discounted_price' | 'compare_price' | 'membership_price'
> {
  item: Portion;
  title: string;
  foodType?: string | null;
  isAgmark?: Flag;
  imageUrl?: string | null;
  addonsPrice: number;
  hidePrice?: boolean;
  isInStock: boolean;
  isItemSelected: boolean;
  isLoading?: boolean;
  role?: 'radio' | 'checkbox';
  onPress: () => void;
}

/** A card that selects a dish, or one of its sizes. */
export const SuggestionItem = ({
  item,
  title,
  foodType,
  isAgmark,
  imageUrl,
  addonsPrice,
  hidePrice = false,
  isInStock,
  isItemSelected,
  isLoading = false,
  role = 'checkbox',
  onPress,
  ...prices
}: SuggestionItemProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const languageId = useAppSelector(selectLanguageId);
  const isMember = useAppSelector(selectIsClubMember);

  const amount = unitPriceOf(prices, addonsPrice, isMember);
  const struckPrice = getPriceToLineThough({ ...prices, userHasMembership: isMember });
  const details = amount > 0 && dishDetails(item, languageId, label);
  const availableColor = isItemSelected ? getBrandColorWithOpacity(0.3, brandColor) : appColors.cfff;
  const fillColor = isInStock ? availableColor : appColors.cdfdedc;
  const width = dimensions.fullWidth * (imageUrl ? 0.6 : 0.4);

  return (
    <AppTouchable
      role={role}
      aria-checked={isItemSelected}
      isDimming
      hitSlop={0}
      disabled={!isInStock}
      isBusy={isLoading}
      onPress={onPress}
    >
      <SmoothView
        squircleParams={{
          cornerRadius: 12,
          cornerSmoothing: 1,
          fillColor,
          strokeColor: isItemSelected && isInStock ? brandColor : appColors.crgba01,
          strokeWidth: 1,
        }}
        // `SmoothView` needs an estimated height to draw the corners at once. `styles.card` then overrides it.
        style={[{ width, height: cardHeight }, styles.card]}
      >
        <View style={styles.top}>
          <View style={styles.words}>
            <View style={styles.title}>
              {!!isAgmark && !!foodType && (
                <FoodTypeMarker
                  isVegetarian={foodType === VEGETARIAN}
                  isNotVegetarian={foodType === NON_VEGETARIAN}
                  isContainsEgg={foodType === CONTAINS_EGG}
                  style={styles.mark}
                  tintStyle={{ tintHeight: 4.5, tintWidth: 4.5 }}
                />
              )}
              <AppText
                type="engsemibold"
                lineHeight={16}
                numberOfLines={2}
                color={appColors.crgba087}
                style={styles.name}
              >
                {title}
              </AppText>
            </View>
            {!!details && (
              <AppText size={11} lineHeight={13} type="regular" color={appColors.c7C7F8B} style={styles.details}>
                {details}
              </AppText>
            )}
          </View>
          {!!imageUrl && <AppFastImage source={{ uri: imageUrl }} contentFit="cover" style={styles.image} />}
          {isItemSelected && (
            <View style={[styles.tick, { backgroundColor: brandColor }]}>
              <TickMark color={appColors.cfff} />
            </View>
          )}
        </View>
        {!hidePrice && (
          <View style={styles.prices}>
            {struckPrice !== undefined && (
              <AppText size={12} type="regular" isNumericValue color={appColors.c7C7F8B} style={styles.struck}>
                {symbol + plainAmount(struckPrice + addonsPrice)}
              </AppText>
            )}
            {amount > 0 ? (
              <AppText type="engsemibold" isNumericValue color={appColors.crgba087}>
                {symbol + plainAmount(amount)}
              </AppText>
            ) : (
              <AppText type="engsemibold" color={appColors.c00a03e}>
                {label('free', 'FREE')}
              </AppText>
            )}
            {isMember && prices.membership_price !== null && <ClubLogo size={17} />}
          </View>
        )}
      </SmoothView>
      {isLoading && (
        <View style={styles.busy}>
          <ActivityIndicator color={appColors.c000} aria-hidden />
        </View>
      )}
    </AppTouchable>
  );
};

const cardHeight = dimensions.fullWidth / 4;
const imageSide = cardHeight - 24;

const styles = StyleSheet.create({
  // Grows with its text, so that the allergens are never cut off.
  card: {
    height: 'auto',
    minHeight: cardHeight,
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 10,
  },
  top: { flexDirection: 'row', gap: 8 },
  words: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', gap: 6 },
  mark: { width: 12, height: 12, borderWidth: 1.5, borderRadius: 3, marginTop: 2 },
  name: { flexShrink: 1, lineHeight: 16, textTransform: 'capitalize' },
  details: { lineHeight: 13 },
  image: { width: imageSide, height: imageSide, borderRadius: 10, backgroundColor: appColors.cf8f8f8 },
  tick: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 15,
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  struck: { textDecorationLine: 'line-through' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: appColors.crgba02,
  },
});
