import { StyleSheet, View } from 'react-native';
import { DishMarker } from '@/features/menu/components/food-card/FoodHightingInfo';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId, selectSecondaryColor } from '@/store/slices/applicationState';
import type { PricedItem } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import { PriceText, StruckPriceText } from '@/ui/items/PriceText';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { priceInPair } from '../rules/pairPrices';

/** Four non-breaking spaces leave room for the food type marker on the first line of the title. */
const MARKER_SPACE = '\u00a0'.repeat(4);

interface CoupledOfferItemTileProps {
  /** If missing, the tile is a placeholder. */
  item?: PricedItem;
  isItemFree: boolean;
}

/** Shows one dish of a pair, or a placeholder until the guest has chosen it. */
export const CoupledOfferItemTile = ({ item, isItemFree }: CoupledOfferItemTileProps) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const isMember = useAppSelector(selectIsClubMember);
  const borderColor = useAppSelector(selectSecondaryColor);
  if (!item)
    return (
      <View style={[styles.tile, styles.empty, { borderColor }]}>
        <AppText size={12} color={appColors.c7c7f8b} style={styles.centred}>
          {label('second_item_here', 'SECOND ITEM HERE')}
        </AppText>
      </View>
    );

  const { price, struck } = priceInPair(item, isItemFree, isMember);
  const hasMarker = Boolean(item.show_agmark && item.food_type);
  return (
    <View style={styles.tile}>
      <View style={styles.marker}>
        <DishMarker foodItem={item} />
      </View>
      <AppText type="engsemibold" size={16} color={appColors.crgba087} numberOfLines={2}>
        {`${hasMarker ? MARKER_SPACE : ''}${item.translation[languageId]?.title ?? ''}`}
      </AppText>
      <View style={styles.prices}>
        {struck !== undefined && <StruckPriceText type="engsemibold" amount={struck} style={styles.struck} />}
        <PriceText amount={price} color={appColors.crgba087} />
      </View>
      {item.customizations && (
        <AppText size={8} color={appColors.c7c7f8b}>
          {label('customised', 'CUSTOMISED').toLowerCase()}
        </AppText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  tile: {
    width: dimensions.fullWidth / 2 - 30,
    height: 92,
    gap: 4,
    padding: 8,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  empty: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  centred: { textAlign: 'center' },
  marker: { position: 'absolute', top: 12, left: 8 },
  prices: { flexDirection: 'row', alignItems: 'flex-end' },
  struck: { marginRight: 4 },
});
