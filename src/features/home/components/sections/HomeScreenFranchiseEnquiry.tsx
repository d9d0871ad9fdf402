import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleFrenchiseeInquaryModal } from '@/store/setters/modals';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { dimensions } from '@/ui/tokens/dimensions';
import { SectionTitle } from './SectionTitle';

/** A banner for guests who would like to run an outlet themselves. */
export const HomeScreenFranchiseEnquiry = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isShown = useAppSelector((state) => state.applicationState.isShowEnquiryBanner);
  const picture = useAppSelector((state) => state.applicationState.enquiryBannerUrl);
  if (!isShown || !picture) return null;
  const title = label('franchiseenquiry', 'Franchise Enquiry');
  return (
    <View style={styles.section}>
      <SectionTitle>{title}</SectionTitle>
      <AppTouchable
        isDimming
        aria-label={title}
        hitSlop={0}
        onPress={() => dispatch(toggleFrenchiseeInquaryModal({ isVisible: true }))}
        style={styles.banner}
      >
        <AppFastImage source={{ uri: picture }} contentFit="cover" style={styles.picture} />
      </AppTouchable>
    </View>
  );
};

/** Smaller on narrow phones, so that the picture isn't cropped. */
const height = Math.min(179, (dimensions.fullWidth - 32) / 2);

const styles = StyleSheet.create({
  section: { marginBottom: 24 },
  banner: { marginHorizontal: 16 },
  picture: { height, borderRadius: 8 },
});
