import type { RootState } from '@/store/state';

/** The fields that requests to apply and to remove an offer have in common. */
export const offerRequestFields = ({ cartState, locationState }: RootState) => ({
  use_reward_points: cartState.useRewardsPointsForCart,
  longitude: locationState.userLatLong?.longitude ?? null,
  latitude: locationState.userLatLong?.latitude ?? null,
});
