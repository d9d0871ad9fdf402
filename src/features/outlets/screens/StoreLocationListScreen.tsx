import { useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOutletList } from '@/store/slices/applicationState';
import { CityChips } from '../components/CityChips';
import { StoreDirectoryFrame, StoreSearch } from '../components/StoreDirectoryFrame';
import { StoreList } from '../components/StoreList';
import { useStoreDirectory } from '../components/useStoreDirectory';
import { useLoadWholeOutletList } from '../components/useLoadWholeOutletList';
import { findCities, findOutlets, isInCity } from '../rules/findOutlets';

/** Lists all outlets. For restaurants with outlets in only a few cities. */
export const StoreLocationListScreen = () => {
  const label = useLabel();
  const outletList = useAppSelector(selectOutletList);
  const directory = useStoreDirectory({ screensToClose: 1 });
  useLoadWholeOutletList();
  const [search, setSearch] = useState('');
  const [city, setCity] = useState<string>();
  const found = findOutlets(outletList, search);

  return (
    <StoreDirectoryFrame title={label('selectanotherstore', 'Select another store')} directory={directory}>
      <StoreSearch search={search} onChange={setSearch} />
      <CityChips cities={findCities(outletList)} selected={city} onSelect={setCity} />
      <StoreList
        outlets={city === undefined ? found : found.filter((outlet) => isInCity(outlet, city))}
        distancePrefix="Approximately "
        emptySpace={75}
        onPressOutlet={directory.onPressOutlet}
      />
    </StoreDirectoryFrame>
  );
};
