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
  /** Stretches the picture instead of cropping it, so that text at its edges stays visible. */
  isStretched?: boolean;
}

/** Screen readers can't read the text in the picture, so they announce the category that the banner opens. */
const useBannerName = ({ param }: OutletBanner) => {
  const label = useLabel();
  const category = useAppSelector((state) => {
    const { menuCategoryList } = state.categoriesState;
    const found = menuCategoryList.find(({ category_id }) => isSameId(category_id, param));
    return found?.translation[selectLanguageId(state)]?.title;
  });
  return category ?? label('special_offer', 'Special offer');
};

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
        style={[styles.picture, pictureStyle]}
      />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  // Visible until the picture has loaded.
  picture: { backgroundColor: appColors.cf3f3f3 },
});
