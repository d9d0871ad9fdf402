import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { FaqEntry } from '@/constants/records/customer';
import { system } from '@/platform/system';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectUserMembershipData } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { FaqRows } from '../components/faq/FaqRows';

const none: FaqEntry[] = [];

/** All questions about the club, or about cashback. */
export const FaqDetail = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'faq-detail'>>();
  const goBack = useGoBack();
  const isAboutClub = params?.membership === true;
  const faqs = useAppSelector((state) =>
    isAboutClub ? selectUserMembershipData(state).faqs : state.userState.rewardsPointFaqs,
  );
  return (
    <ScreenFrame header={<DrawerScreensHeader title="Faq" onBack={goBack} />} contentStyle={styles.content}>
      <AppText role="heading" aria-level={2} type="engsemibold" size={16}>
        {isAboutClub ? 'Membership FAQs' : 'Reward FAQs'}
      </AppText>
      <View style={styles.box}>
        <FaqRows data={faqs ?? none} arrow="triangle" lineColor={appColors.cACAFB5} />
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { gap: 14, paddingTop: 32, paddingHorizontal: 22, paddingBottom: system === 'ios' ? 100 : 50 },
  box: {
    paddingHorizontal: 15,
    borderWidth: 1,
    borderColor: appColors.cACAFB5,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cFCFAF6,
  },
});
