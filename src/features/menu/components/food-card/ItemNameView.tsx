import { StyleSheet, View } from 'react-native';
import { getPriceToLineThough, getPriceToPay } from '@/constants/prices';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { PriceText, StruckPriceText } from '@/ui/items/PriceText';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dishDetails } from '../../rules/dishDetails';
import { ClubLogo } from './ClubLogo';

/** A dish's title, details and price. */
export const ItemNameView = ({ foodItem }: { foodItem: MenuItemView }) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const isMember = useAppSelector(selectIsClubMember);
  const details = dishDetails(foodItem, languageId, label);
  const { price, compare_price, membership_price } = foodItem.orderingModeData;
  // Leaves out the menu's discount. Guests see that in the customisation sheet and in the cart.
  const prices = { price, compare_price, membership_price, userHasMembership: isMember };
  const struckPrice = getPriceToLineThough(prices);

  return (
    <View style={styles.block}>
      <AppText type="engsemibold" size={16} color={appColors.crgba087}>
        {foodItem.translation[languageId]?.title}
      </AppText>
      {!!details && (
        <AppText size={11} type="regular" color={appColors.c7c7f8b}>
          {details}
        </AppText>
      )}
      <View style={styles.prices}>
        {struckPrice !== undefined && <StruckPriceText amount={struckPrice} style={styles.struck} />}
        <PriceText amount={getPriceToPay(prices)} color={appColors.c293142} />
        {isMember && membership_price != null && <ClubLogo size={17} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Lets touches through to the card.
  block: { gap: 4, pointerEvents: 'none' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', marginTop: 2 },
  struck: { marginRight: 4, marginBottom: 1 },
});
