import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import type { SavedAddress } from '@/constants/records/address';
import { logInIfOver } from '@/features/account/actions/logInIfOver';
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

const startOf = (address?: SavedAddress): AddressForm => ({
  tag: address?.tag ?? '',
  blockNumber: nameToShow(address?.block_number),
  landMark: nameToShow(address?.land_mark),
});

/** The texts outlive the sheet in which they are typed: it may be closed, and saving may fail. */
export const useAddressForm = ({
  editAddressData,
  isUserExceededApiRateLimit,
  setShowAddressView,
}: AddressFormOptions) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const restaurantName = useAppSelector(selectRestaurantName);
  const [form, setForm] = useState(() => startOf(editAddressData));
  const [keyboardType, setKeyboardType] = useState<KeyboardTypeOptions>('default');

  const send = () =>
    editAddressData
      ? dispatch(onEditAddress({ ...form, addressId: editAddressData.customer_address_id, isUserExceededApiRateLimit }))
      : dispatch(onSaveAddress({ requestData: form, isUserExceededApiRateLimit }));

  const onSave = async () => {
    setShowAddressView(false);
    const outcome = await send();
    const isHere = navigation.isFocused();
    if (outcome?.isDone && isHere) goBack();
    if (!outcome || outcome.isDone) return;
    // Whoever has left in the meantime hears of it all the same.
    showAppAlert({
      title: restaurantName,
      message: outcome.message,
      onPressOk: async () => {
        // The check that ends such a login may still be under way.
        if (outcome.isLoginOver) await dispatch(validateAuthToken());
        dispatch(logInIfOver());
      },
    });
    if (isHere) setShowAddressView(!outcome.isPointMissing);
  };

  return {
    form,
    isComplete: Boolean(form.tag.trim() && form.blockNumber && form.landMark),
    keyboardType,
    onChangeTag: (tag: string) => setForm({ ...form, tag }),
    onChangeText: (field: 'blockNumber' | 'landMark') => (text: string) => {
      setForm({ ...form, [field]: text });
      setKeyboardType(keyboardForAddress(text));
    },
    onSave,
  };
};
