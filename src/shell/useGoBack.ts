import { useNavigation } from '@react-navigation/native';
import { resetNavigationStack } from '@/shell/navigationRef';

/** A screen that a link has opened has nothing behind it: from there the way back leads home. */
export const useGoBack = () => {
  const navigation = useNavigation();
  return () => (navigation.canGoBack() ? navigation.goBack() : resetNavigationStack({ screenName: 'home' }));
};
