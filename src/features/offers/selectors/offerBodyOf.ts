import type { RootState } from '@/store/state';

/** What the server reads beside the offer. */
export const offerBodyOf = ({ cartState, locationState }: RootState) => ({
  use_reward_points: cartState.useRewardsPointsForCart,
  longitude: locationState.userLatLong?.longitude ?? null,
  latitude: locationState.userLatLong?.latitude ?? null,
});
