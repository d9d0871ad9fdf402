import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RouteParams } from '@/shell/routes';
import { StoreDirectoryFrame } from '../components/StoreDirectoryFrame';
import { StoreList } from '../components/StoreList';
import { useStoreVisit } from '../components/useStoreVisit';

/** The outlets of one city of the directory, as far as they were found there. */
export const CityOutletsScreen = () => {
  const { city = '', outlets = [] } = useRoute<RouteProp<RouteParams, 'city-outlets-screen'>>().params ?? {};
  const visit = useStoreVisit(2);

  return (
    <StoreDirectoryFrame title={`${city} Outlets`} visit={visit}>
      <StoreList
        outlets={outlets}
        approximately="Approximately  "
        emptySpace={50}
        onPressOutlet={visit.onPressOutlet}
      />
    </StoreDirectoryFrame>
  );
};
