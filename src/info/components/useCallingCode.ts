import { useState } from 'react';
import type { CountryDialEntry } from '@/constants/countries';
import { deviceInfo } from '@/platform/deviceInfo';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { countryOf } from '../rules/countryOf';

const firstCallingCode = '+91';

/** The outlet's calling code, also of an outlet that is chosen later, until the guest picks a country. */
export const useCallingCode = () => {
  const outletCallingCode = useAppSelector((state) => state.applicationState.defaultCountryCallingCode);
  const outletCountry = useAppSelector((state) => selectSelectedOutlet(state)?.outlet_address?.iso_country_code);
  const [picked, setPicked] = useState<CountryDialEntry>();

  const callingCode = picked?.dialCode ?? (outletCallingCode || firstCallingCode);
  const country = picked ?? countryOf(callingCode, [outletCountry, deviceInfo.region]);
  return { callingCode, flag: country?.flag ?? '', pickCountry: setPicked, reset: () => setPicked(undefined) };
};
