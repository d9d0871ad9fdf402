import { useNavigation } from '@react-navigation/native';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch } from '@/store/hooks';
import { setCopiedOfferId } from '@/store/setters/modals';
import { applyOffer } from '../../actions/applyOffer';

/** Applies a code and leads back to the cart. False: it was refused, and the guest is still here. */
export const useApplyCode = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  return async (code: string | null | undefined) => {
    const isApplied = await dispatch(applyOffer(code?.trim()));
    if (!isApplied) return false;
    dispatch(setCopiedOfferId(''));
    // The back button works while the server thinks: whoever has used it must not be led out of the cart as well.
    if (navigation.isFocused()) goBack();
    return true;
  };
};
