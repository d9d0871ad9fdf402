import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { canGuestOrder } from '@/features/menu/rules/addDecision';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { KeepUncovered } from '@/ui/layout/KeepUncovered';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { BestSellerItemRightView } from '../add-control/BestSellerItemRightView';
import { DishMark } from './DishMark';
import { HomePriceLine } from './HomePriceLine';
import { useHomeItemPrices } from './useHomeItemPrices';

export const BestSellerFoodItemView = ({ foodItem }: { foodItem: MenuItemView }) => {
  const languageId = useAppSelector(selectLanguageId);
  const isMember = useAppSelector(selectIsClubMember);
  const { priceToPay, memberPrice, struckPrice, priceIfMember } = useHomeItemPrices(foodItem);
  const [buttonExpanded, setButtonExpanded] = useState(false);
  const hasPicture = Boolean(foodItem.image_url);

  // Members also see the usual price, and other guests what they would pay as members.
  const secondPrice = memberPrice ? { struckPrice } : { priceIfMember };
  // Without a picture, the stepper needs the space of the second price.
  const hasRoomForSecondPrice = hasPicture || !buttonExpanded;

  return (
    <View style={styles.card}>
      <View style={[styles.panel, { width: hasPicture ? 138 : 193 }]}>
        <DishMark type={foodItem.food_type} />
        <AppText size={16} type="engsemibold" color={appColors.c293142} numberOfLines={hasPicture ? 3 : 2}>
          {foodItem.translation[languageId]?.title}
        </AppText>
        <View style={styles.price}>
          <HomePriceLine
            priceToPay={priceToPay}
            memberPrice={memberPrice}
            {...(hasRoomForSecondPrice && secondPrice)}
            size={!isMember && hasPicture ? 12 : 14}
          />
        </View>
      </View>
      {hasPicture && <AppFastImage source={{ uri: foodItem.image_url }} contentFit="cover" style={styles.picture} />}
      {canGuestOrder(foodItem, isMember) && (
        <KeepUncovered style={styles.control}>
          <BestSellerItemRightView foodItem={foodItem} setbuttonExpanded={setButtonExpanded} />
        </KeepUncovered>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    height: 115,
    borderRadius: 12,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    backgroundColor: appColors.cfff,
    overflow: 'hidden',
  },
  panel: { paddingHorizontal: 10, paddingVertical: 8, gap: 2 },
  price: { marginTop: 'auto' },
  picture: { width: 112, height: 115, backgroundColor: appColors.cf3f3f3 },
  control: { position: 'absolute', right: 8, bottom: 8 },
});
