import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectUserData } from '@/store/slices/userState';
import { emptyEnquiry } from '../rules/enquiry';
import { useEnquiryNumber } from './useEnquiryNumber';

/** Keeps the guest's input after a login, but clears it after a logout so that the next guest can't read it. */
export const useEnquiryInput = () => {
  const [enquiry, setEnquiry] = useState(emptyEnquiry);
  const { number, setNumber, resetNumber } = useEnquiryNumber();
  const setDefaultValuesToInputs = () => {
    setEnquiry(emptyEnquiry);
    resetNumber();
  };

  // `useOnChange` doesn't pass on the previous value, which says whether someone was logged in.
  const guestId = useAppSelector(selectUserData)?.id;
  const [lastGuestId, setLastGuestId] = useState(guestId);
  if (guestId !== lastGuestId) {
    setLastGuestId(guestId);
    if (lastGuestId !== undefined) setDefaultValuesToInputs();
  }
  return { enquiry, setEnquiry, number, setNumber, setDefaultValuesToInputs };
};
