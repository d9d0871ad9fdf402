import { useState } from 'react';
import type { PhoneNumber } from '@/features/account/rules/phoneNumber';
import { deviceInfo } from '@/platform/deviceInfo';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { countryOf } from '../rules/countryOf';

const defaultCallingCode = '+91';

/** Starts with the outlet's calling code. If the outlet changes, so does the code, until the guest edits the number. */
export const useEnquiryNumber = () => {
  const outletCallingCode = useAppSelector((state) => state.applicationState.defaultCountryCallingCode);
  const outletCountry = useAppSelector((state) => selectSelectedOutlet(state)?.outlet_address?.iso_country_code);
  const [changed, setChanged] = useState<PhoneNumber>();

  const callingCode = outletCallingCode || defaultCallingCode;
  const flag = countryOf(callingCode, [outletCountry, deviceInfo.region])?.flag ?? '';
  return {
    number: changed ?? { callingCode, flag, mobileNumber: '' },
    setNumber: setChanged,
    resetNumber: () => setChanged(undefined),
  };
};
