import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setShowAddedWithAnimation } from '@/store/setters/modals';
import { openCategoryScreen } from '../actions/categoryScreen';

/** How long "Added" is shown after the guest has chosen a dish for an offer with two dishes. */
export const ADDED_TIME = 1500;

/**
 * Hides "Added" on all cards of a screen after a while. On the search screen, this also opens the category screen,
 * where the guest can choose the offer's second dish.
 */
export const useAddedBadgeTimer = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isShown = useAppSelector((state) => state.uiModalsState.isShowAddedWithAnimation) && isFocused;
  const { name } = useRoute();
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => {
      dispatch(setShowAddedWithAnimation(false));
      if (name === 'search-screen') openCategoryScreen();
    }, ADDED_TIME);
    return () => clearTimeout(timer);
  }, [isShown, name, dispatch]);
};
