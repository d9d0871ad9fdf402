import { StyleSheet, View } from 'react-native';
import { getPriceToLineThough } from '@/constants/prices';
import type { MenuItemView } from '@/constants/records/menuViews';
import { unitPriceOf } from '@/features/cart/rules/unitPriceOf';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { PriceText, StruckPriceText } from '@/ui/items/PriceText';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { canGuestOrder } from '../../rules/addDecision';
import { defaultAddonAmount } from '../../rules/defaultAddonAmount';
import { dishDetails } from '../../rules/dishDetails';
import { UpsellItemRightView } from '../add-control/UpsellItemRightView';
import { FoodHightingInfo } from '../food-card/FoodHightingInfo';
import { ItemImageView } from '../food-card/ItemImageView';

const pictureSize = { width: dimensions.fullWidth / 4, height: dimensions.fullWidth / 4 };
const addControlSize = { width: 73, height: 26 };
const MIN_HEIGHT = 165;

/** The card of a dish that is suggested with another one. The price includes required add-ons. */
export const UpsellSuggestionItem = ({ item, width }: { item: MenuItemView; width: number }) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const isMember = useAppSelector(selectIsClubMember);
  const addonsPrice = defaultAddonAmount(item, languageId);
  const struckPrice = getPriceToLineThough({ ...item, userHasMembership: isMember });
  const details = dishDetails(item, languageId, label);

  return (
    <SmoothView
      squircleParams={{ cornerRadius: 14, cornerSmoothing: 1, fillColor: appColors.cf8f8f8, strokeWidth: 0 }}
      // `SmoothView` needs an estimated height to draw the corners at once. `styles.card` then overrides it.
      style={[{ width, height: MIN_HEIGHT }, styles.card]}
    >
      <View style={styles.words}>
        <FoodHightingInfo foodItem={item} style={styles.firstRow} />
        <AppText type="engsemibold" size={16} color={appColors.crgba087} numberOfLines={3}>
          {item.translation[languageId]?.title}
        </AppText>
        {!!details && (
          <AppText type="regular" size={12} color={appColors.c7c7f8b}>
            {details}
          </AppText>
        )}
        <View style={styles.prices}>
          {struckPrice !== undefined && (
            <StruckPriceText
              type="engsemibold"
              amount={unitPriceOf({ price: struckPrice }, addonsPrice)}
              style={styles.struck}
            />
          )}
          <PriceText amount={unitPriceOf(item, addonsPrice, isMember)} color={appColors.c293142} />
        </View>
      </View>
      <View style={styles.right}>
        <ItemImageView foodItem={item} imageAnimationStyle={pictureSize} />
        {canGuestOrder(item, isMember) && (
          <UpsellItemRightView foodItem={item} size={addControlSize} style={!!item.image_url && styles.overPicture} />
        )}
      </View>
    </SmoothView>
  );
};

const styles = StyleSheet.create({
  // Grows with its text, so that guests can read all allergens before they add the dish.
  card: {
    height: 'auto',
    minHeight: MIN_HEIGHT,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
  },
  words: { flex: 1, gap: 5 },
  // Hides badges that need a second row.
  firstRow: { height: 12, overflow: 'hidden' },
  prices: { flexDirection: 'row', alignItems: 'flex-end' },
  struck: { marginRight: 4 },
  right: { alignItems: 'center' },
  overPicture: { marginTop: -15 },
});
