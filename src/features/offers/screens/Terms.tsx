import { StyleSheet, View } from 'react-native';
import type { FaqEntry } from '@/constants/records/customer';
import { FaqRows } from '@/features/rewards/components/faq/FaqRows';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const none: FaqEntry[] = [];

/** Shows the terms of the voucher pass that is for sale. */
export const Terms = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const terms = useAppSelector((state) => state.offerState.getVoucherDetail?.membership?.terms_and_conditions ?? none);
  const title = label('terms_and_conditions', 'Terms & Conditions');
  return (
    <ScreenFrame
      backgroundColor={appColors.cf0f0f0}
      header={<DrawerScreensHeader title={title} onBack={goBack} />}
      contentStyle={styles.sheet}
    >
      <View style={styles.card}>
        <AppText type="engsemibold" size={16}>
          {title}
        </AppText>
        <View style={styles.divider} />
        <FaqRows data={terms} arrow="triangle" lineColor={appColors.e0e0e0} />
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  sheet: { paddingBottom: 30, backgroundColor: appColors.cFCFAF6, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  card: {
    marginVertical: 16,
    marginHorizontal: 10,
    padding: 15,
    borderWidth: 0.5,
    borderColor: appColors.e0e0e0,
    borderRadius: 10,
    backgroundColor: appColors.cfff,
  },
  divider: { height: 1, marginTop: 15, backgroundColor: appColors.e0e0e0 },
});
