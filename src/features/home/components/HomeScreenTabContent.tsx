import { type ReactNode, useEffect } from 'react';
import {
  BEST_SELLER_SECTION,
  CATEGORY_LIST_SECTION,
  FEATURED_ITEM_SECTION,
  FRANCHISE_ENQUIRY_SECTION,
  IMMERSIVE_BANNER_SECTION,
  NEW_LAUNCHES_SECTION,
  PRIMARY_BANNERS_SECTION,
  SECONDARY_BANNERS_SECTION,
  TARTARY_BANNERS_SECTION,
} from '@/constants/appConstants';
import { filterFeaturedItemsDetail } from '@/features/menu/actions/homeItems';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { HomeScreenBanner } from './banners/HomeScreenBanner';
import { ImmersiveBanner } from './banners/ImmersiveBanner';
import { ComingSoonView } from './ComingSoonView';
import { HomeFeaturedItems } from './items/HomeFeaturedItems';
import { HomeScreenBestSellers } from './items/HomeScreenBestSellers';
import { CategoriesSection } from './sections/CategoriesSection';
import { HomeScreenFranchiseEnquiry } from './sections/HomeScreenFranchiseEnquiry';
import { HomeScreenNewlyLaunchedStores } from './sections/HomeScreenNewlyLaunchedStores';
import { HomeScreenSocialMediaBar } from './sections/HomeScreenSocialMediaBar';

const sections: { [name: string]: ReactNode } = {
  [CATEGORY_LIST_SECTION]: <CategoriesSection />,
  [IMMERSIVE_BANNER_SECTION]: <ImmersiveBanner />,
  [PRIMARY_BANNERS_SECTION]: <HomeScreenBanner bannerType={PRIMARY_BANNERS_SECTION} />,
  [SECONDARY_BANNERS_SECTION]: <HomeScreenBanner bannerType={SECONDARY_BANNERS_SECTION} />,
  [TARTARY_BANNERS_SECTION]: <HomeScreenBanner bannerType={TARTARY_BANNERS_SECTION} />,
  [NEW_LAUNCHES_SECTION]: <HomeScreenNewlyLaunchedStores />,
  [FRANCHISE_ENQUIRY_SECTION]: <HomeScreenFranchiseEnquiry />,
  [FEATURED_ITEM_SECTION]: <HomeFeaturedItems />,
  [BEST_SELLER_SECTION]: <HomeScreenBestSellers />,
};

const selectHasAnything = ({ categoriesState, offersBannersState }: RootState) =>
  [
    categoriesState.categoryList,
    categoriesState.featuredItems,
    categoriesState.bestSellerItems,
    offersBannersState.bannerList,
    offersBannersState.secondaryBanners,
    offersBannersState.ternaryBanners,
    offersBannersState.immersiveBanners,
  ].some((list) => list && list.length > 0);

/** Shows the sections in the order that the outlet has configured. */
const HomeScreenCategoriesAndBanners = () => {
  const dispatch = useAppDispatch();
  const configuration = useAppSelector((state) => state.applicationState.outletScreenDisplayConfiguration);
  useEffect(() => void dispatch(filterFeaturedItemsDetail({ searchInMenu: 'params1' })), [dispatch]);
  return (configuration ?? []).map(({ section_name = '' }, index) => (
    <Section key={`${index} ${section_name}`} name={section_name} />
  ));
};
const Section = ({ name }: { name: string }) => sections[name] ?? null;

/** The outlet's banners, categories and dishes, or a note if it has none yet. */
export const HomeScreenTabContent = () => {
  const hasAnything = useAppSelector(selectHasAnything);
  if (!hasAnything) return <ComingSoonView />;
  return (
    <>
      <HomeScreenCategoriesAndBanners />
      <HomeScreenSocialMediaBar />
    </>
  );
};
