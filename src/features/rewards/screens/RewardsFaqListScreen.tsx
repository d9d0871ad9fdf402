import { type RouteProp, useRoute } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { fetchRewardsPointsFaqs } from '@/features/account/actions/fetchRewardsPointsFaqs';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { FaqRows } from '../components/faq/FaqRows';

/**
 * Shows all questions about cashback. The previous screen passes them on. If a link has opened this screen instead, the
 * questions are loaded here.
 */
export const RewardsFaqListScreen = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'rewards-FAQ-list'>>();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const stored = useAppSelector((state) => state.userState.rewardsPointFaqs);
  const { isLoading, isLost, tryAgain } = useLoad(async () => (params ? true : dispatch(fetchRewardsPointsFaqs())));
  const faqs = Array.isArray(params?.data) ? params.data : stored;
  const title = label('frequently_asked_questions', 'Frequently Asked Questions');
  return (
    <ScreenFrame header={<DrawerScreensHeader title={title} onBack={goBack} />} contentStyle={styles.content}>
      {isLoading && faqs.length === 0 && <ActivityIndicator color={brandColor} style={styles.wait} />}
      {isLost && faqs.length === 0 && <NotLoaded isPage onTryAgain={tryAgain} />}
      <FaqRows hasBottomLine data={faqs} arrow="chevron" />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 15, paddingBottom: 30 },
  wait: { marginTop: 40 },
});
