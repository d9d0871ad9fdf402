import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TableBookingForm as Form, TableBookingRequestData } from '@/constants/records/table';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  setLoginNextScreen,
  toggleLoginModal,
  toggleModifyTableBookingRequestModal,
  toggleOutletSelectionModal,
} from '@/store/setters/modals';
import { selectOutletCount } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { OutletView } from '@/ui/layout/OutletView';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { applyBookedOutlet, setSelectedOutletForDineInTableBooking } from '../../actions/bookingOutlet';
import { bookDineInTable, editDineInTableBookingRequest } from '../../actions/tableBooking';
import { bookingForm } from '../../rules/bookingForm';
import { BookingCalender } from './BookingCalender';
import { TimeView } from './TimeView';

const MAX_PERSONS = 50;

/** Reserves the space of an element, but hides it and keeps guests from pressing it. */
const hiddenPlaceholder = { inert: true, 'aria-hidden': true, style: { opacity: 0, pointerEvents: 'none' } } as const;

const BookingOutletView = () => {
  const dispatch = useAppDispatch();
  const outlet = useAppSelector((state) => state.applicationState.selectedOutletForDineInTableBookingRequest);
  const hasChoice = useAppSelector(selectOutletCount) > 1;
  const choose = () =>
    hasChoice &&
    dispatch(toggleOutletSelectionModal({ isVisible: true, isOutletSelectionForTableBookingRequest: true }));
  // The booking's outlet may still be loading, so reserve the space for it.
  if (!outlet)
    return (
      <View {...hiddenPlaceholder}>
        <OutletView outletNameValue={'\u00a0'} outletCity={'\u00a0'} />
      </View>
    );
  return <OutletView outletNameValue={outlet.name} outletCity={outlet.outlet_address?.city} onPressStore={choose} />;
};

interface PersonsViewProps {
  numberOfPersons: number;
  setNumberOfPersons: (count: number) => void;
}

const PersonsView = ({ numberOfPersons, setNumberOfPersons }: PersonsViewProps) => {
  const label = useLabel();
  const persons = numberOfPersons === 1 ? label('person', 'person') : label('persons', 'persons');
  const fewer = Math.max(1, numberOfPersons - 1);
  const more = Math.min(MAX_PERSONS, numberOfPersons + 1);
  const buttons = [
    { sign: '—', name: label('decrease_quantity', 'Decrease quantity'), count: fewer },
    { sign: '+', name: label('increase_quantity', 'Increase quantity'), count: more },
  ];
  return (
    <View style={styles.persons}>
      <AppText size={16} type="engsemibold" color={appColors.c293142} style={styles.words}>
        {capitalize(`${numberOfPersons} ${persons}`)}
      </AppText>
      {buttons.map(({ sign, name, count }) => (
        <AppTouchable
          key={sign}
          aria-label={name}
          hitSlop={0}
          onPress={() => setNumberOfPersons(count)}
          style={styles.step}
        >
          <AppText size={18} color={appColors.c293142}>
            {sign}
          </AppText>
        </AppTouchable>
      ))}
    </View>
  );
};

const CommentView = ({ comment, setComment }: { comment: string; setComment: (comment: string) => void }) => {
  const label = useLabel();
  const name = label('comments', 'Comments');
  return (
    <View>
      <AppText aria-hidden size={18} color={appColors.c293142}>
        {name}
      </AppText>
      <TextField
        aria-label={name}
        look="underlined"
        value={comment}
        onChangeText={setComment}
        inputStyle={styles.comment}
      />
    </View>
  );
};

/** If the booking loads while the guest fills in the form, the fields that they have changed stay as they are. */
const useBookingForm = (booking: TableBookingRequestData | null) => {
  const [defaultForm] = useState(() => bookingForm());
  const [changes, setChanges] = useState<Partial<Form>>({});
  const initialForm = booking ? bookingForm(booking) : defaultForm;
  return {
    form: { ...initialForm, ...changes },
    change: (fields: Partial<Form>) => setChanges((latest) => ({ ...latest, ...fields })),
    changeTime: (turn: (time: string) => string) =>
      setChanges((latest) => ({ ...latest, time: turn(latest.time ?? initialForm.time) })),
  };
};

/** Creates a table booking, or changes the existing one. */
export const TableBookingForm = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const booking = useAppSelector((state) => state.applicationState.tableBookingRequestData);
  const isBusy = useAppSelector((state) => state.applicationState.isSubmittingDineInTableBookingRequest);
  const { form, change, changeTime } = useBookingForm(booking);
  const bookedOutletId = booking?.outlet_id;
  useEffect(() => void dispatch(setSelectedOutletForDineInTableBooking()), [dispatch]);
  useEffect(() => void dispatch(applyBookedOutlet()), [bookedOutletId, dispatch]);

  const proceedBookingRequest = async () => {
    if (!(await dispatch(bookDineInTable(form)))) return;
    showAppAlert({
      title: label('dine_in_request', 'dine-in request'),
      message: label('dine_in_request_submitted', 'dine-in table booking request submitted successfully.'),
      onPressOk: () => navigationRef.navigate('home'),
    });
  };
  const proceedEditRequest = async () => {
    // If this fails, keep the form open with the guest's changes, so that they can try again.
    if (!(await dispatch(editDineInTableBookingRequest(form)))) return;
    showAppAlert({
      title: label('booking_request_edit', 'edit'),
      message: label('booking_request_edit_success', 'dine-in table booking request edited successfully.'),
      onPressOk: () => {
        dispatch(toggleModifyTableBookingRequestModal(false));
        navigationRef.navigate('home');
      },
    });
  };
  const onPressFooterButton = () => {
    if (isLoggedIn) return void (booking ? proceedEditRequest() : proceedBookingRequest());
    dispatch(setLoginNextScreen('dine-in-table-booking-screen'));
    dispatch(toggleLoginModal({ isVisible: true, number: '', countryCode: '' }));
  };
  const intention = booking ? label('modify', 'modify') : label('book', 'BOOK');

  return (
    <View style={styles.form}>
      <BookingOutletView />
      <PersonsView
        numberOfPersons={form.number_of_persons}
        setNumberOfPersons={(number_of_persons) => change({ number_of_persons })}
      />
      <BookingCalender selectedDate={form.date} setSelectedDateValue={(date) => change({ date })} />
      <TimeView selectedTime={form.time} setSelectedTimeValue={changeTime} />
      <CommentView comment={form.comment} setComment={(comment) => change({ comment })} />
      <PressGuard>
        <AppButton
          title={(isLoggedIn ? intention : label('login', 'login')).toUpperCase()}
          isBusy={isBusy}
          onPress={onPressFooterButton}
        />
      </PressGuard>
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 24, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 58 },
  persons: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    paddingLeft: 16,
    borderRadius: 12,
    backgroundColor: appColors.cf3f3f3,
  },
  words: { flex: 1 },
  comment: { fontSize: 18 },
  step: {
    width: 52,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: appColors.cfff,
  },
});
