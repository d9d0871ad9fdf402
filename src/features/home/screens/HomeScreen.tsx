import { StyleSheet, View } from 'react-native';
import { VersionLine } from '@/info/components/VersionLine';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectBottomTabBarHeight, selectSelectedOutlet } from '@/store/slices/applicationState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { EnquiryBanner } from '../components/EnquiryBanner';
import { HomeLinks } from '../components/HomeLinks';
import { HomeTop } from '../components/HomeTop';
import { NoOutlet } from '../components/NoOutlet';
import { OutletSummary } from '../components/OutletSummary';
import { useWholeOutletList } from '../components/useWholeOutletList';

export const HomeScreen = () => {
  const dispatch = useAppDispatch();
  const outlet = useAppSelector(selectSelectedOutlet);
  const greeting = useAppSelector((state) => state.applicationState.HomeScreenLikeToOrderText);
  const tabBarHeight = useAppSelector(selectBottomTabBarHeight);
  useWholeOutletList();
  const chooseOutlet = () => dispatch(toggleOutletCitySelectionModal({ isVisible: true }));

  return (
    <ScreenFrame
      edges={['top']}
      backgroundColor={appColors.cFCFAF6}
      contentStyle={[styles.screen, { paddingBottom: tabBarHeight + 30 }]}
    >
      <HomeTop />
      {!!greeting && (
        <AppText role="heading" size={24} type="bold" color={appColors.crgba087} style={styles.greeting}>
          {greeting}
        </AppText>
      )}
      {outlet ? <OutletSummary outlet={outlet} onPressStore={chooseOutlet} /> : <NoOutlet onChoose={chooseOutlet} />}
      <HomeLinks />
      <EnquiryBanner />
      <View style={styles.version}>
        <VersionLine />
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  screen: { paddingHorizontal: 20, gap: 20 },
  greeting: { marginTop: -8 },
  version: { alignItems: 'center' },
});
