import { Fragment } from 'react';
import { View } from 'react-native';
import {
  CATEGORY_LIST_SECTION,
  PRIMARY_BANNERS_SECTION,
  SECONDARY_BANNERS_SECTION,
  TARTARY_BANNERS_SECTION,
} from '@/constants/appConstants';
import { CategoryCard } from '@/features/menu/components/category-tiles/CategoryCard';
import { OrderingModeInfoView } from '@/features/outlets/components/OrderingModeInfoView';
import { useAppSelector } from '@/store/hooks';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { PrimaryBannerList, SecondaryBannerList } from './BannerRow';
import { FranchiseeInquiryAndNewOutletBanner } from './FranchiseeInquiryAndNewOutletBanner';
import { SocialLinksSection } from './SocialLinksSection';

const Divider = ({ isSpaced = false }) => (
  <View style={isSpaced ? { marginVertical: 20 } : { marginTop: 5, marginBottom: 15 }}>
    <SectionSeparator />
  </View>
);

/** Banners and categories in the outlet's order, then what the restaurant adds to every outlet. */
export const TabSectionList = () => {
  const state = useAppSelector(({ applicationState }) => applicationState);
  const { bannerList, secondaryBanners, ternaryBanners } = useAppSelector(
    ({ offersBannersState }) => offersBannersState,
  );
  const hasCategories = useAppSelector(({ categoriesState }) => categoriesState.categoryList.length > 0);
  const banners = {
    [PRIMARY_BANNERS_SECTION]: bannerList ?? [],
    [SECONDARY_BANNERS_SECTION]: secondaryBanners ?? [],
    [TARTARY_BANNERS_SECTION]: ternaryBanners ?? [],
  };
  const hasBanners = (name = '') =>
    (Object.entries(banners).find(([section]) => section === name)?.[1].length ?? 0) > 0;
  const hasAnyBanner = Object.keys(banners).some(hasBanners);
  const sections = state.outletScreenDisplayConfiguration ?? [];

  return (
    <View>
      <OrderingModeInfoView />
      {sections.map(({ section_name: name }, place) => (
        <Fragment key={`${place} ${name}`}>
          {name === PRIMARY_BANNERS_SECTION && <PrimaryBannerList />}
          {name === SECONDARY_BANNERS_SECTION && <SecondaryBannerList data={banners[name]} />}
          {name === TARTARY_BANNERS_SECTION && <SecondaryBannerList data={banners[name]} />}
          {name === CATEGORY_LIST_SECTION && (
            <>
              {hasCategories && hasAnyBanner && <Divider />}
              <View style={{ marginHorizontal: 17 }}>
                <CategoryCard />
              </View>
              {hasCategories && hasBanners(sections[place + 1]?.section_name) && <Divider isSpaced />}
            </>
          )}
        </Fragment>
      ))}
      {!!state.isShowEnquiryBanner && (
        <>
          <Divider isSpaced />
          <FranchiseeInquiryAndNewOutletBanner isShowNewOutletBanner={false} image={state.enquiryBannerUrl} />
        </>
      )}
      {!!state.isShowNewOutletBanner && (
        <>
          <Divider isSpaced />
          <FranchiseeInquiryAndNewOutletBanner isShowNewOutletBanner newAddedOutletList={state.newAddedOutletList} />
        </>
      )}
      {!!state.isSocialLinkEnabled && (
        <>
          <Divider isSpaced />
          <SocialLinksSection />
        </>
      )}
    </View>
  );
};
