import { StyleSheet, View } from 'react-native';
import { FULL_SCREEN_IMAGE_THEME } from '@/constants/appConstants';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleCutomizationModal } from '@/store/setters/modals';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { ExpandableText } from '@/ui/text/ExpandableText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { canGuestOrder } from '../../rules/addDecision';
import { pricedItem } from '../../rules/pricedItem';
import { ItemRightView } from '../add-control/ItemRightView';
import { UpSellingItemList } from '../companions/UpSellingItemList';
import { FoodHightingInfo } from './FoodHightingInfo';
import { ItemImageView } from './ItemImageView';
import { ItemNameView } from './ItemNameView';
import { MembershipBanner } from './MembershipBanner';

const smallPicture = { width: 120, height: 120 };
const largePicture = { width: dimensions.fullWidth - 30, height: dimensions.fullHeight * 0.2 };

interface FoodItemProps {
  foodItem: MenuItemView;
  /** The dish's position in its section. The first dish has no line above it. */
  index?: number;
}

const ItemDescriptionView = ({ foodItem }: { foodItem: MenuItemView }) => {
  const label = useLabel();
  const description = useAppSelector((state) => foodItem.translation[selectLanguageId(state)]?.description);
  return description ? (
    <ExpandableText key={description} more={label('read_more', 'read more')}>
      {description}
    </ExpandableText>
  ) : null;
};

/** A dish in a category or in the search results. */
export const FoodItem = ({ foodItem, index }: FoodItemProps) => {
  const dispatch = useAppDispatch();
  const isMember = useAppSelector(selectIsClubMember);
  const theme = useAppSelector((state) => state.categoriesState.categoryDetails?.theme);
  const hasDescription = useAppSelector((state) => Boolean(foodItem.translation[selectLanguageId(state)]?.description));

  const onPressImage = () =>
    dispatch(toggleCutomizationModal({ isVisible: true, selectedItem: pricedItem(foodItem, isMember) }));
  const addControl = canGuestOrder(foodItem, isMember) && <ItemRightView foodItem={foodItem} />;

  const renderLargePicture = () => (
    <>
      <ItemImageView foodItem={foodItem} imageAnimationStyle={largePicture} onPressImage={onPressImage} />
      <View style={styles.row}>
        <View style={styles.words}>
          <FoodHightingInfo foodItem={foodItem} />
          <ItemNameView foodItem={foodItem} />
        </View>
        {addControl}
      </View>
      <ItemDescriptionView foodItem={foodItem} />
    </>
  );

  const renderSmallPicture = () => (
    <View style={[styles.row, !hasDescription && styles.centred]}>
      <View style={styles.words}>
        <FoodHightingInfo foodItem={foodItem} />
        <ItemNameView foodItem={foodItem} />
        <ItemDescriptionView foodItem={foodItem} />
      </View>
      <View>
        <ItemImageView foodItem={foodItem} imageAnimationStyle={smallPicture} onPressImage={onPressImage} />
        <View style={styles.overPicture}>{addControl}</View>
      </View>
    </View>
  );

  const renderWithoutPicture = () => (
    <>
      <FoodHightingInfo foodItem={foodItem} />
      <View style={styles.row}>
        <View style={styles.words}>
          <ItemNameView foodItem={foodItem} />
        </View>
        <View style={styles.besideWords}>{addControl}</View>
      </View>
      <ItemDescriptionView foodItem={foodItem} />
    </>
  );

  const renderDish = () => {
    if (!foodItem.image_url) return renderWithoutPicture();
    return theme === FULL_SCREEN_IMAGE_THEME ? renderLargePicture() : renderSmallPicture();
  };

  return (
    <View style={[styles.card, index !== 0 && styles.divided]}>
      {renderDish()}
      <MembershipBanner foodItem={foodItem} />
      <UpSellingItemList foodItem={foodItem} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, paddingVertical: 16, gap: 8 },
  divided: { borderTopWidth: 1, borderTopColor: appColors.cededed },
  row: { flexDirection: 'row', gap: 12 },
  centred: { alignItems: 'center' },
  words: { flex: 1, gap: 6 },
  besideWords: { paddingRight: 15 },
  overPicture: { marginTop: -15 },
});
