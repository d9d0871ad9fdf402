import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import type { RouteParams } from '@/shell/routes';
import { useAppDispatch } from '@/store/hooks';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { endPair } from '../../actions/endPair';
import { openCategory } from '../../actions/openCategory';

const checkCart = (): AppThunk => (dispatch, getState) => {
  void dispatch(updateCartOnChangeOutletConfig({ orderingMode: selectSelectedModeKey(getState()) }));
};

/** What happens whenever the guest comes to the category screen and leaves it. */
export const useCategoryVisit = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { params } = useRoute<RouteProp<RouteParams, 'category-detail-screen'>>();
  const { categoryId, searchInMenu } = params ?? {};

  useEffect(() => {
    if (!isFocused) return;
    dispatch(checkCart());
    return () => void dispatch(endPair());
  }, [isFocused, dispatch]);

  const open = useEffectEvent(() => {
    if (!categoryId) return;
    void dispatch(openCategory(categoryId, searchInMenu));
    // It was asked for once: whoever comes back finds the category that they left.
    navigation.setParams({ categoryId: null });
  });
  useEffect(() => {
    if (isFocused) open();
  }, [isFocused, categoryId]);
};
