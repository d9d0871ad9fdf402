import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { logAnalyticsEvent } from '@/engage/actions/analytics';
import { fetchRewardsPointsFaqs } from '@/features/account/actions/fetchRewardsPointsFaqs';
import { fetchUserRewardPoints } from '@/features/account/actions/fetchUserRewardPoints';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { selectIsLoggedIn, selectUserRewardPointsData } from '@/store/slices/userState';
import { useLoadOnVisit } from '../useLoadOnVisit';

/** Loads the guest's cashback balance and the questions about cashback. */
export const useLoyaltyPage = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasBalance = useAppSelector(
    (state) => selectUserRewardPointsData(state).customer_total_reward_point !== undefined,
  );
  useEffect(() => {
    if (isFocused) void logAnalyticsEvent({ eventName: 'EVENT_NAME_VIEW_LOYALTY' });
  }, [isFocused, language]);
  useLoadWhenOnline(() => dispatch(fetchRewardsPointsFaqs()), language);
  return useLoadOnVisit({
    load: async () => (isLoggedIn ? dispatch(fetchUserRewardPoints()) : true),
    isKnown: hasBalance || !isLoggedIn,
  });
};
