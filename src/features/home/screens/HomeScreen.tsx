import { StyleSheet, View } from 'react-native';
import { VersionLine } from '@/info/components/VersionLine';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleFrenchiseeInquaryModal, toggleOutletCitySelectionModal } from '@/store/setters/modals';
import {
  selectBottomTabBarHeight,
  selectBrandColor,
  selectIsOnline,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { NoAddresses } from '@/ui/illustrations/illustrations';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { LogoImage } from '@/ui/layout/LogoImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { BogoBannerLoader } from '@/ui/loaders/loaders';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { HomeLinks } from '../components/HomeLinks';
import { OutletSummary } from '../components/OutletSummary';
import { ServiceNotice } from '../components/ServiceNotice';
import { useWholeOutletList } from '../components/useWholeOutletList';

/** Without a connection nothing is on its way. */
const selectIsFindingOutlet = (state: RootState) =>
  selectIsOnline(state) && (state.applicationState.isLoadingNearestOutLet || state.applicationState.isLoadingOutlets);

/** Whatever happens to the search for the nearest outlet, the guest can choose one. */
const NoOutlet = ({ onChoose }: { onChoose: () => void }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isFinding = useAppSelector(selectIsFindingOutlet);
  return (
    <View style={styles.noOutlet}>
      {isFinding ? (
        <>
          <AppText color={appColors.crgba062}>{label('finding_outlet', 'Finding your nearest outlet …')}</AppText>
          <BogoBannerLoader />
        </>
      ) : (
        <EmptyStateView
          icon={<NoAddresses color={brandColor} />}
          title={label('no_outlet_chosen', 'Where shall we cook for you?')}
          description={label('no_outlet_chosen_note', 'Choose an outlet to see what it has for you.')}
        />
      )}
      <AppButton title={label('choose_outlet', 'Choose an outlet')} onPress={onChoose} style={styles.choose} />
    </View>
  );
};

const EnquiryBanner = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isShown = useAppSelector((state) => state.applicationState.isShowEnquiryBanner);
  const picture = useAppSelector((state) => state.applicationState.enquiryBannerUrl);
  if (!isShown) return null;
  return (
    <AppTouchable
      hitSlop={0}
      onPress={() => dispatch(toggleFrenchiseeInquaryModal({ isVisible: true }))}
      style={styles.enquiry}
    >
      {!!picture && <AppFastImage source={{ uri: picture }} contentFit="cover" style={styles.banner} />}
      <AppText color={appColors.crgba087}>{label('franchise_enquiry', 'Open an outlet of your own')}</AppText>
    </AppTouchable>
  );
};

export const HomeScreen = () => {
  const dispatch = useAppDispatch();
  const outlet = useAppSelector(selectSelectedOutlet);
  const greeting = useAppSelector((state) => state.applicationState.HomeScreenLikeToOrderText);
  const tabBarHeight = useAppSelector(selectBottomTabBarHeight);
  useWholeOutletList();
  const chooseOutlet = () => dispatch(toggleOutletCitySelectionModal({ isVisible: true }));

  return (
    <ScreenFrame edges={['top']} contentStyle={[styles.screen, { paddingBottom: tabBarHeight + 30 }]}>
      <View style={styles.logo}>
        <LogoImage />
      </View>
      <ServiceNotice />
      {!!greeting && (
        <AppText role="heading" size={24} type="bold" color={appColors.crgba087}>
          {greeting}
        </AppText>
      )}
      {outlet ? <OutletSummary outlet={outlet} onPressStore={chooseOutlet} /> : <NoOutlet onChoose={chooseOutlet} />}
      <EnquiryBanner />
      <HomeLinks />
      <VersionLine />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  screen: { padding: 20, gap: 20 },
  logo: { alignItems: 'center' },
  noOutlet: { gap: 20 },
  choose: { alignSelf: 'stretch' },
  enquiry: { gap: 10 },
  banner: { height: 120, borderRadius: 16 },
});
