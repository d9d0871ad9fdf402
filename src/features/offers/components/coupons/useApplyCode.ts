import { useNavigation } from '@react-navigation/native';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch } from '@/store/hooks';
import { setCopiedOfferId } from '@/store/setters/modals';
import { applyOffer } from '../../actions/applyOffer';

/**
 * Returns a function that applies a code and goes back to the cart. If the code can't be applied, the function resolves
 * to false without going back.
 */
export const useApplyCode = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  return async (code: string | null | undefined) => {
    const isApplied = await dispatch(applyOffer(code?.trim()));
    if (!isApplied) return false;
    dispatch(setCopiedOfferId(''));
    // If the guest has already gone back during the request, going back again would take them out of the cart.
    if (navigation.isFocused()) goBack();
    return true;
  };
};
