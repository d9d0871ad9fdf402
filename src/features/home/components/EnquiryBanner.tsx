import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleFrenchiseeInquaryModal } from '@/store/setters/modals';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { HomeCard } from './HomeCard';

/** For guests who would like to run an outlet themselves. */
export const EnquiryBanner = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isShown = useAppSelector((state) => state.applicationState.isShowEnquiryBanner);
  const picture = useAppSelector((state) => state.applicationState.enquiryBannerUrl);
  if (!isShown) return null;
  return (
    <HomeCard>
      <AppTouchable
        isDimming
        hitSlop={0}
        onPress={() => dispatch(toggleFrenchiseeInquaryModal({ isVisible: true }))}
        style={styles.banner}
      >
        {!!picture && <AppFastImage source={{ uri: picture }} contentFit="cover" style={styles.picture} />}
        <AppText color={appColors.crgba087} style={styles.words}>
          {label('franchise_enquiry', 'Open an outlet of your own')}
        </AppText>
      </AppTouchable>
    </HomeCard>
  );
};

const styles = StyleSheet.create({
  banner: { borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
  picture: { height: 179 },
  words: { padding: 16 },
});
