import { StyleSheet, View } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppText } from '@/ui/text/AppText';
import { ExpandableText } from '@/ui/text/ExpandableText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AddButton } from '../add-control/AddButton';
import { DishMark } from './DishMark';
import { HomePriceLine } from './HomePriceLine';
import { useHomeItemPrices } from './useHomeItemPrices';

export const HomeFeatureListItem = ({ item }: { item: MenuItemView }) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const prices = useHomeItemPrices(item);
  const texts = item.translation[languageId];
  const hasImage = Boolean(item.image_url);
  const button = <AddButton foodItem={item} hasImage={hasImage} />;

  return (
    <View style={styles.item}>
      <View style={styles.texts}>
        <DishMark type={item.food_type} />
        <AppText size={16} type="engsemibold" color={appColors.c293142}>
          {texts?.title}
        </AppText>
        <HomePriceLine {...prices} />
        {!!texts?.description && (
          <ExpandableText key={texts.description} more={label('show_more', 'SHOW MORE')}>
            {texts.description}
          </ExpandableText>
        )}
      </View>
      {hasImage ? (
        <View style={styles.pictureColumn}>
          <AppFastImage source={{ uri: item.image_url }} contentFit="cover" style={styles.picture} />
          {button}
        </View>
      ) : (
        button
      )}
    </View>
  );
};

/** Smaller on narrow phones, to leave enough space for the text. */
const pictureWidth = Math.min(160, dimensions.fullWidth - 200);
const pictureHeight = pictureWidth * 0.75;

const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: 12, paddingHorizontal: 14, paddingVertical: 16 },
  texts: { flex: 1, gap: 5, alignItems: 'flex-start' },
  // Leaves room below the picture for half of the add button and for its caption.
  pictureColumn: { width: pictureWidth, height: pictureHeight + 35, alignItems: 'center' },
  picture: { width: pictureWidth, height: pictureHeight, borderRadius: 6, backgroundColor: appColors.cf8f8f8 },
});
