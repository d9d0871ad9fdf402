import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectQuantityOf } from '@/store/slices/cartState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { UpsellSuggestionItem } from './UpsellSuggestionItem';

/** Expands to the height of its content when it appears. */
const CompanionStrip = ({ foodItem }: { foodItem: MenuItemView }) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const { upselling_items: companions } = foodItem;
  // If there are several cards, the edge of the next one stays visible.
  const cardWidth = dimensions.fullWidth - (companions.length === 1 ? 30 : 90);
  const height = useSharedValue(0);
  const opacity = useSharedValue(0);
  const opening = useAnimatedStyle(() => ({ height: height.get(), opacity: opacity.get() }));

  return (
    <Animated.View style={[styles.strip, opening]}>
      <View
        style={styles.content}
        onLayout={({ nativeEvent }) => {
          height.set(withTiming(nativeEvent.layout.height, { duration: 300 }));
          opacity.set(withTiming(1, { duration: 600 }));
        }}
      >
        <View style={styles.rule} />
        <AppText type="medium" size={16} color={appColors.crgba087} style={styles.title}>
          {`${label('bought_together_with', 'Frequently ordered together with')} ${foodItem.translation[languageId]?.title ?? ''} :`}
        </AppText>
        <ScrollView
          horizontal
          removeClippedSubviews
          showsHorizontalScrollIndicator={false}
          style={styles.list}
          contentContainerStyle={styles.cards}
        >
          {companions.map((item) => (
            <UpsellSuggestionItem key={item.id} item={item} width={cardWidth} />
          ))}
        </ScrollView>
      </View>
    </Animated.View>
  );
};

/** Suggests other dishes once `foodItem` is in the cart. */
export const UpSellingItemList = ({ foodItem }: { foodItem: MenuItemView }) => {
  const selectQuantity = selectQuantityOf(foodItem.id);
  const isInCart = useAppSelector((state) => selectQuantity(state) > 0);
  return isInCart && foodItem.upselling_items.length > 0 ? (
    <CompanionStrip key={foodItem.id} foodItem={foodItem} />
  ) : null;
};

const styles = StyleSheet.create({
  strip: { width: dimensions.fullWidth - 30 },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  rule: { height: 1, marginTop: 7, marginBottom: 10, backgroundColor: appColors.cededed },
  title: { marginBottom: 10 },
  list: { width: dimensions.fullWidth - 15 },
  cards: { gap: 14, paddingRight: 15 },
});
