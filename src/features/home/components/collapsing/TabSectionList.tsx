import { Fragment } from 'react';
import { View } from 'react-native';
import {
  CATEGORY_LIST_SECTION,
  PRIMARY_BANNERS_SECTION,
  SECONDARY_BANNERS_SECTION,
  TARTARY_BANNERS_SECTION,
} from '@/constants/appConstants';
import type { OutletBanner } from '@/constants/records/offer';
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

/** Banners and categories, in the order that the outlet has configured. */
const OutletSections = () => {
  const sections = useAppSelector((state) => state.applicationState.outletScreenDisplayConfiguration) ?? [];
  const hasCategories = useAppSelector((state) => state.categoriesState.categoryList.length > 0);
  const banners: { [section: string]: OutletBanner[] | undefined } = {
    [PRIMARY_BANNERS_SECTION]: useAppSelector((state) => state.offersBannersState.bannerList),
    [SECONDARY_BANNERS_SECTION]: useAppSelector((state) => state.offersBannersState.secondaryBanners),
    [TARTARY_BANNERS_SECTION]: useAppSelector((state) => state.offersBannersState.ternaryBanners),
  };
  const hasBanners = (section = '') => Boolean(banners[section]?.length);
  const hasAnyBanner = Object.keys(banners).some((section) => hasBanners(section));

  return sections.map(({ section_name: name }, index) => (
    <Fragment key={`${index} ${name}`}>
      {name === PRIMARY_BANNERS_SECTION && <PrimaryBannerList />}
      {(name === SECONDARY_BANNERS_SECTION || name === TARTARY_BANNERS_SECTION) && (
        <SecondaryBannerList data={banners[name] ?? []} />
      )}
      {name === CATEGORY_LIST_SECTION && (
        <>
          {hasCategories && hasAnyBanner && <Divider />}
          <View style={{ marginHorizontal: 17 }}>
            <CategoryCard />
          </View>
          {hasCategories && hasBanners(sections[index + 1]?.section_name) && <Divider isSpaced />}
        </>
      )}
    </Fragment>
  ));
};

/** The sections that are the same for all of the restaurant's outlets. */
const RestaurantSections = () => {
  const hasEnquiry = useAppSelector((state) => state.applicationState.isShowEnquiryBanner);
  const enquiryPicture = useAppSelector((state) => state.applicationState.enquiryBannerUrl);
  const hasNewOutlets = useAppSelector((state) => state.applicationState.isShowNewOutletBanner);
  const newOutlets = useAppSelector((state) => state.applicationState.newAddedOutletList);
  const hasSocialLinks = useAppSelector((state) => state.applicationState.isSocialLinkEnabled);
  return (
    <>
      {hasEnquiry && !!enquiryPicture && (
        <>
          <Divider isSpaced />
          <FranchiseeInquiryAndNewOutletBanner isShowNewOutletBanner={false} image={enquiryPicture} />
        </>
      )}
      {hasNewOutlets && (
        <>
          <Divider isSpaced />
          <FranchiseeInquiryAndNewOutletBanner isShowNewOutletBanner newAddedOutletList={newOutlets} />
        </>
      )}
      {hasSocialLinks && (
        <>
          <Divider isSpaced />
          <SocialLinksSection />
        </>
      )}
    </>
  );
};

/** The categories of an ordering mode, with the banners and other sections around them. */
export const TabSectionList = () => (
  <View>
    <OrderingModeInfoView />
    <OutletSections />
    <RestaurantSections />
  </View>
);
