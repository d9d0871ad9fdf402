import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { fetchDineTableRequestStatus } from '../../actions/tableBooking';

/** Asks for the guest's booking. The form starts from it, so it waits until the answer is there. */
export const useBookingStatus = () => {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [isKnown, setIsKnown] = useState(false);
  useEffect(() => {
    void dispatch(fetchDineTableRequestStatus()).finally(() => setIsKnown(true));
  }, [isLoggedIn, dispatch]);
  return isKnown;
};
