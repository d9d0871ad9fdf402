import { isSameId } from '@/constants/serverValues';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import type { OutletBanner } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { onPressBanner } from '../../actions/onPressBanner';

interface BannerLinkProps extends Pick<ComponentProps<typeof AppTouchable>, 'isDimming' | 'style'> {
  banner: OutletBanner;
  pictureStyle: ComponentProps<typeof AppFastImage>['style'];
  /** Keeps the words at a picture's edge where the place has another shape. */
  isStretched?: boolean;
}

/** Its words are part of the picture: screen readers hear where it leads. */
const useBannerName = ({ param }: OutletBanner) => {
  const label = useLabel();
  const category = useAppSelector((state) => {
    const { menuCategoryList } = state.categoriesState;
    const found = menuCategoryList.find(({ category_id }) => isSameId(category_id, param));
    return found?.translation[selectLanguageId(state)]?.title;
  });
  return category ?? label('special_offer', 'Special offer');
};

/** A picture that opens what it advertises. */
export const BannerLink = ({ banner, pictureStyle, isStretched = false, ...touchable }: BannerLinkProps) => {
  const dispatch = useAppDispatch();
  return (
    <AppTouchable
      role="link"
      aria-label={useBannerName(banner)}
      hitSlop={0}
      onPress={() => dispatch(onPressBanner(banner))}
      {...touchable}
    >
      <AppFastImage
        source={{ uri: banner.image }}
        contentFit={isStretched ? 'fill' : 'cover'}
        style={[styles.ground, pictureStyle]}
      />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  // Shows where the picture will be.
  ground: { backgroundColor: appColors.cf3f3f3 },
});
