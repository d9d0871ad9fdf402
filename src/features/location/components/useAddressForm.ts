import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import type { SavedAddress } from '@/constants/records/address';
import { showLoginIfLoggedOut } from '@/features/account/actions/showLoginIfLoggedOut';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectRestaurantName } from '@/store/slices/applicationState';
import { onEditAddress } from '../actions/onEditAddress';
import { onSaveAddress } from '../actions/onSaveAddress';
import { nameToShow } from '../rules/addressDetails';
import type { AddressForm } from '../rules/addressSaveRequest';
import { keyboardForAddress } from '../rules/keyboardForAddress';
import { useGoBack } from '@/shell/useGoBack';

interface AddressFormOptions {
  editAddressData?: SavedAddress;
  isUserExceededApiRateLimit: boolean;
  setShowAddressView: (isShown: boolean) => void;
}

const initialForm = (address?: SavedAddress): AddressForm => ({
  tag: address?.tag ?? '',
  blockNumber: nameToShow(address?.block_number),
  landMark: nameToShow(address?.land_mark),
});

/** State of the address form. Kept outside its sheet, so that the input is still there if saving fails. */
export const useAddressForm = ({
  editAddressData,
  isUserExceededApiRateLimit,
  setShowAddressView,
}: AddressFormOptions) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const restaurantName = useAppSelector(selectRestaurantName);
  const [form, setForm] = useState(() => initialForm(editAddressData));
  const [keyboardType, setKeyboardType] = useState<KeyboardTypeOptions>('default');

  const send = () =>
    editAddressData
      ? dispatch(onEditAddress({ ...form, addressId: editAddressData.customer_address_id, isUserExceededApiRateLimit }))
      : dispatch(onSaveAddress({ requestData: form, isUserExceededApiRateLimit }));

  const onSave = async () => {
    setShowAddressView(false);
    const result = await send();
    // Another address is still being saved.
    if (!result) return;
    const isHere = navigation.isFocused();
    if (result.isDone) {
      if (isHere) goBack();
      return;
    }
    // Tell guests even if they have left the screen, because they expect the address to be saved.
    showAppAlert({
      title: restaurantName,
      message: result.message,
      onPressOk: async () => {
        // The check that logs the guest out may still be running, so wait for it.
        if (result.isLoginExpired) await dispatch(validateAuthToken());
        dispatch(showLoginIfLoggedOut());
      },
    });
    // Without a location, the guest has to choose one on the map before they can use the form again.
    if (isHere && !result.isPointMissing) setShowAddressView(true);
  };

  return {
    form,
    isComplete: Boolean(form.tag.trim() && form.blockNumber && form.landMark),
    keyboardType,
    onChangeTag: (tag: string) => setForm({ ...form, tag }),
    onChangeText: (field: 'blockNumber' | 'landMark', text: string) => {
      setForm({ ...form, [field]: text });
      setKeyboardType(keyboardForAddress(text));
    },
    onSave,
  };
};
