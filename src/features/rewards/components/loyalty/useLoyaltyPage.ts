import { logAnalyticsEvent } from '@/engage/analytics';
import { fetchRewardsPointsFaqs } from '@/features/account/actions/fetchRewardsPointsFaqs';
import { fetchUserRewardPoints } from '@/features/account/actions/fetchUserRewardPoints';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { useFreshPage } from '../useFreshPage';

/** Loads the guest's balance and the questions about it. True while the balance is on its way. */
export const useLoyaltyPage = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useReloadOnReconnect(() => dispatch(fetchRewardsPointsFaqs()), useAppSelector(selectLanguage));
  return useFreshPage(
    async () => {
      if (isLoggedIn) await dispatch(fetchUserRewardPoints());
    },
    () => void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_LOYALTY' }),
  );
};
