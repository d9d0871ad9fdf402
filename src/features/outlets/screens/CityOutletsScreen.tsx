import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RouteParams } from '@/shell/routes';
import { StoreDirectoryFrame } from '../components/StoreDirectoryFrame';
import { StoreList } from '../components/StoreList';
import { useStoreDirectory } from '../components/useStoreDirectory';

/** Lists the outlets of one city. If the guest has searched the directory, only includes those that match. */
export const CityOutletsScreen = () => {
  const { city = '', outlets = [] } = useRoute<RouteProp<RouteParams, 'city-outlets-screen'>>().params ?? {};
  const directory = useStoreDirectory({ screensToClose: 2 });

  return (
    <StoreDirectoryFrame title={`${city} Outlets`} directory={directory}>
      <StoreList
        outlets={outlets}
        distancePrefix="Approximately  "
        emptySpace={50}
        onPressOutlet={directory.onPressOutlet}
      />
    </StoreDirectoryFrame>
  );
};
