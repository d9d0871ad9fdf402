import { useState } from 'react';
import type { PhoneNumber } from '@/features/account/rules/phoneNumber';
import { deviceInfo } from '@/platform/deviceInfo';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { countryOf } from '../rules/countryOf';

const usualCallingCode = '+91';

/** With the outlet's calling code, also that of an outlet which is chosen later, until the guest types or picks one. */
export const useEnquiryNumber = () => {
  const outletCallingCode = useAppSelector((state) => state.applicationState.defaultCountryCallingCode);
  const outletCountry = useAppSelector((state) => selectSelectedOutlet(state)?.outlet_address?.iso_country_code);
  const [changed, setChanged] = useState<PhoneNumber>();

  const callingCode = outletCallingCode || usualCallingCode;
  const flag = countryOf(callingCode, [outletCountry, deviceInfo.region])?.flag ?? '';
  return {
    number: changed ?? { callingCode, flag, mobileNumber: '' },
    setNumber: setChanged,
    resetNumber: () => setChanged(undefined),
  };
};
