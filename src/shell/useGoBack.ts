import { useNavigation } from '@react-navigation/native';
import { resetNavigationStack } from '@/shell/navigationRef';

/** Returns a function that goes back, or home if there is no previous screen. */
export const useGoBack = () => {
  const navigation = useNavigation();
  return () => (navigation.canGoBack() ? navigation.goBack() : resetNavigationStack({ screenName: 'home' }));
};
