import { logAnalyticsEvent } from '@/engage/analytics';
import { fetchRewardsPointsFaqs } from '@/features/account/actions/fetchRewardsPointsFaqs';
import { fetchUserRewardPoints } from '@/features/account/actions/fetchUserRewardPoints';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectIsLoggedIn, selectUserRewardPointsData } from '@/store/slices/userState';
import { useLoadOnVisit } from '../useLoadOnVisit';

/** Loads the guest's cashback balance, and the questions about cashback. */
export const useLoyaltyPage = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasBalance = useAppSelector(
    (state) => selectUserRewardPointsData(state).customer_total_reward_point !== undefined,
  );
  useLoadWhenOnline(() => dispatch(fetchRewardsPointsFaqs()), useAppSelector(selectLanguage));
  return useLoadOnVisit({
    load: async () => !isLoggedIn || dispatch(fetchUserRewardPoints()),
    isKnown: hasBalance || !isLoggedIn,
    onVisit: () => void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_LOYALTY' }),
  });
};
