import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import type { RouteParams } from '@/shell/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { forgetPairAndReopenCategory } from '../../actions/forgetPairAndReopenCategory';
import { openCategory } from '../../actions/openCategory';

/**
 * Opens the requested category and updates the cart when the guest enters the screen. Clears the current pair when
 * they leave.
 */
export const useCategoryVisit = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { params } = useRoute<RouteProp<RouteParams, 'category-detail-screen'>>();
  const { categoryId, searchInMenu } = params ?? {};
  const orderingMode = useAppSelector(selectSelectedModeKey);

  // If the ordering mode changes while the guest is here, the cart needs the new mode's prices.
  useEffect(() => {
    if (isFocused) void dispatch(updateCartOnChangeOutletConfig({ orderingMode }));
  }, [isFocused, orderingMode, dispatch]);

  useEffect(() => {
    if (!isFocused) return;
    const onLeave = () => void dispatch(forgetPairAndReopenCategory());
    return onLeave;
  }, [isFocused, dispatch]);

  const open = useEffectEvent(() => {
    if (!categoryId) return;
    void dispatch(openCategory(categoryId, searchInMenu));
    // Clear the parameter, so that guests who return find the category that they left.
    navigation.setParams({ categoryId: null });
  });
  useEffect(() => {
    if (isFocused) open();
  }, [isFocused, categoryId]);
};
