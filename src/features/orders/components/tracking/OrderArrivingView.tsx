import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/constants/records/order';
import { useLabel } from '@/shell/label';
import { onEachMinute } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { arrivalOf } from '../../rules/arrivalOf';

const second = 1000;
/**
 * The current time, rounded down to the second, because `useSyncExternalStore` needs a value that stays the same while
 * React renders. `useNow` rounds down to the minute, so the wait would be up to a minute too long.
 */
const startOfSecond = () => Math.floor(Date.now() / second) * second;

/** Counts down the minutes until the order arrives or is ready. */
export const OrderArrivingView = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isWanted = useAppSelector((state) => state.applicationState.isShowOrderArrivingView);
  // Updates every minute, and whenever the order has been reloaded.
  const now = useSyncExternalStore(onEachMinute, startOfSecond);
  const arrival = isWanted ? arrivalOf(order, now) : undefined;
  if (!arrival) return null;

  const { isDelivery, minutes, percentLeft } = arrival;
  const wait = isDelivery ? label('arriving_in') : label('food_ready_in');
  // For the first minute of a delay, the guest sees "Delayed" and 0 minutes, and after that only "Delayed".
  const state = percentLeft > 0 ? wait : label('delayed');
  const time = minutes >= 0 ? `${minutes} ${label('minutes')}` : '';
  return (
    <View style={styles.view}>
      <AppText titleCase type="light" color={appColors.c7c7f8b}>
        {state}
      </AppText>
      {time !== '' && (
        <AppText type="bold" size={24} color={appColors.c474b5c}>
          {time}
        </AppText>
      )}
      <View
        role="progressbar"
        aria-label={`${state} ${time}`.trim()}
        aria-valuenow={Math.round(percentLeft)}
        aria-valuemax={100}
        style={styles.track}
      >
        <View style={[styles.bar, { width: `${percentLeft}%`, backgroundColor: brandColor }]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  view: { gap: 4, paddingHorizontal: 15, paddingTop: 15 },
  track: {
    width: dimensions.fullWidth - 30,
    height: 7,
    marginTop: 6,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: appColors.cdfdedc,
  },
  bar: { height: 7, borderRadius: 4 },
});
