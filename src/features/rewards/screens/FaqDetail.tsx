import { type RouteProp, useRoute } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { FaqEntry } from '@/constants/records/customer';
import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { fetchRewardsPointsFaqs } from '@/features/account/actions/fetchRewardsPointsFaqs';
import { system } from '@/platform/system';
import { NotLoaded } from '@/shell/NotLoaded';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectUserMembershipData } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { FaqRows } from '../components/faq/FaqRows';

const none: FaqEntry[] = [];

/** Shows all questions about the club or about cashback. Only loads them if the store has none yet. */
export const FaqDetail = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'faq-detail'>>();
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const isAboutClub = params?.membership === true;
  const faqs = useAppSelector((state) =>
    isAboutClub ? (selectUserMembershipData(state).faqs ?? none) : state.userState.rewardsPointFaqs,
  );
  const isEmpty = faqs.length === 0;
  const { isLoading, isLost, tryAgain } = useLoad(async () => {
    if (!isEmpty) return true;
    return dispatch(isAboutClub ? fetchMembershipData() : fetchRewardsPointsFaqs());
  });
  return (
    <ScreenFrame header={<DrawerScreensHeader title="Faq" onBack={goBack} />} contentStyle={styles.content}>
      <AppText role="heading" aria-level={2} type="engsemibold" size={16}>
        {isAboutClub ? 'Membership FAQs' : 'Reward FAQs'}
      </AppText>
      {isEmpty && isLoading && <ActivityIndicator color={brandColor} />}
      {isEmpty && isLost && <NotLoaded onTryAgain={tryAgain} />}
      {!isEmpty && (
        <View style={styles.box}>
          <FaqRows data={faqs} arrow="triangle" lineColor={appColors.cACAFB5} />
        </View>
      )}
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
