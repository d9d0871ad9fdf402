import { useNavigation } from '@react-navigation/native';
import { resetNavigationStack } from '@/shell/navigationRef';

/** Goes home if there is no previous screen, for example after a link has opened this one. */
export const useGoBack = () => {
  const navigation = useNavigation();
  return () => (navigation.canGoBack() ? navigation.goBack() : resetNavigationStack({ screenName: 'home' }));
};
