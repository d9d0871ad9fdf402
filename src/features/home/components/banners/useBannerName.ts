import type { OutletBanner } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';

/** Its words are part of the picture: screen readers hear where it leads. */
export const useBannerName = (banner: OutletBanner | undefined) => {
  const label = useLabel();
  const category = useAppSelector((state) => {
    const { menuCategoryList } = state.categoriesState;
    const found = menuCategoryList.find(({ category_id }) => String(category_id) === String(banner?.param));
    return found?.translation[selectLanguageId(state)]?.title;
  });
  return category ?? label('special_offer', 'Special offer');
};
