import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { fetchRewardsPointsFaqs } from '@/features/account/actions/fetchRewardsPointsFaqs';
import { useLabel } from '@/shell/label';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { FaqRows } from '../components/faq/FaqRows';

/** All questions about cashback, as the screen before hands them over. A link brings none: then they are loaded. */
export const RewardsFaqListScreen = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'rewards-FAQ-list'>>();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const stored = useAppSelector((state) => state.userState.rewardsPointFaqs);
  const isAlone = !params;
  useEffect(() => {
    if (isAlone) void dispatch(fetchRewardsPointsFaqs());
  }, [isAlone, dispatch]);
  const title = label('frequently_asked_questions', 'Frequently Asked Questions');
  return (
    <ScreenFrame header={<DrawerScreensHeader title={title} onBack={goBack} />} contentStyle={styles.content}>
      <FaqRows isClosed data={Array.isArray(params?.data) ? params.data : stored} arrow="chevron" />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ content: { paddingHorizontal: 15, paddingBottom: 30 } });
