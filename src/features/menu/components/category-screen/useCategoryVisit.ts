import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { updateCartOnChangeOutletConfig } from '@/features/cart/actions/updateCartOnChangeOutletConfig';
import type { RouteParams } from '@/shell/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { endPair } from '../../actions/endPair';
import { openCategory } from '../../actions/openCategory';

/** What happens whenever the guest comes to the category screen and leaves it. */
export const useCategoryVisit = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { params } = useRoute<RouteProp<RouteParams, 'category-detail-screen'>>();
  const { categoryId, searchInMenu } = params ?? {};
  const orderingMode = useAppSelector(selectSelectedModeKey);

  // The server may end a mode while the guest is here: the cart goes on in the next one, at its prices.
  useEffect(() => {
    if (isFocused) void dispatch(updateCartOnChangeOutletConfig({ orderingMode }));
  }, [isFocused, orderingMode, dispatch]);
  useEffect(() => (isFocused ? () => void dispatch(endPair()) : undefined), [isFocused, dispatch]);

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
