import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setShowAddedWithAnimation } from '@/store/setters/modals';
import { openCategoryScreen } from '../actions/startPair';

/** How long a dish says that it was added to a pair. */
export const ADDED_TIME = 1500;

/** Ends the "Added" of a dish, for all cards of a screen. From the search it leads on to where the pair is completed. */
export const useEndOfAdded = () => {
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
