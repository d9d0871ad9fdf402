import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { NotLoaded } from '@/shell/NotLoaded';
import { showAppAlert } from '@/shell/showAppAlert';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleModifyTableBookingRequestModal } from '@/store/setters/modals';
import { selectOutletList } from '@/store/slices/applicationState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { ifKnown } from '@/ui/text/ifKnown';
import { appColors } from '@/ui/tokens/colors';
import { getOutlet, setSelectedOutletForDineInTableBooking } from '../actions/bookingOutlet';
import { deleteDineInTableBookingRequest } from '../actions/tableBooking';
import { useBookingStatus } from '../components/booking/useBookingStatus';
import { clockText } from '../rules/bookingTime';

const BookingDetailItem = ({ item: { name, value } }: { item: { name: string; value?: string } }) => (
  <View style={styles.item}>
    <AppText size={12} uppercase color={appColors.crgba062} style={styles.name}>
      {name}
    </AppText>
    <AppText size={16} color={appColors.c293142}>
      {value}
    </AppText>
  </View>
);

/** Shows the guest's table booking, with buttons to change or delete it. */
export const EditTableBookingRequest = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const { status, retry } = useBookingStatus();
  const booking = useAppSelector((state) => state.applicationState.tableBookingRequestData);
  const isDeleting = useAppSelector((state) => state.applicationState.isDeletingDineInTableBookingRequest);
  const outlets = useAppSelector(selectOutletList);
  const hasBooking = Boolean(booking);
  // Also loads the booking's outlet, so that its name can be shown.
  useEffect(() => {
    if (hasBooking) void dispatch(setSelectedOutletForDineInTableBooking());
  }, [hasBooking, dispatch]);

  const deleteRequest = async () => {
    if (!(await dispatch(deleteDineInTableBookingRequest()))) return;
    showAppAlert({
      title: label('deleted_booking_request', 'booking request'),
      message: label('booking_request_deleted', 'table booking request deleted successfully.'),
      onPressOk: () => navigationRef.navigate('home'),
    });
  };
  const onPressDelete = () =>
    showAppAlert({
      noOfButtons: 2,
      title: label('delete_booking_request', 'booking'),
      message: label('want_to_delete_booking_request', 'would you like to delete table booking request ?'),
      onPressOk: () => void deleteRequest(),
    });

  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={label('book_a_table')} onBack={goBack} />}
      contentStyle={styles.content}
    >
      {status === 'loading' && !booking && <ActivityIndicator color={appColors.c293142} />}
      {status === 'loaded' && !booking && (
        <AppText role="status" size={16} color={appColors.crgba062} style={styles.none}>
          {label('no_table_booking', 'You have not booked a table.')}
        </AppText>
      )}
      {status === 'failed' && !booking && <NotLoaded isPage onTryAgain={retry} />}
      {booking && (
        <>
          <BookingDetailItem
            item={{ name: label('outlet', 'outlet'), value: getOutlet(outlets, booking.outlet_id)?.name ?? '' }}
          />
          <BookingDetailItem
            item={{ name: label('people', 'PEOPLE'), value: ifKnown`${booking.number_of_persons} persons` }}
          />
          <BookingDetailItem item={{ name: label('date', 'DATE'), value: booking.date }} />
          <BookingDetailItem item={{ name: label('time', 'time'), value: clockText(booking.time) }} />
          <AppButton
            title={label('modify', 'modify').toUpperCase()}
            onPress={() => dispatch(toggleModifyTableBookingRequestModal(true))}
            style={styles.button}
          />
          <AppButton
            title={label('delete', 'delete').toUpperCase()}
            isBusy={isDeleting}
            onPress={onPressDelete}
            style={styles.button}
          />
        </>
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16 },
  none: { marginTop: 80, textAlign: 'center' },
  item: { gap: 4, marginBottom: 12, padding: 14, borderRadius: 10, backgroundColor: appColors.cf3f3f3 },
  name: { letterSpacing: 1 },
  button: { marginTop: 28 },
});
