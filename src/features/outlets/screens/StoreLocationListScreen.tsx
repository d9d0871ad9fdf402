import { useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOutletList } from '@/store/slices/applicationState';
import { CityChips } from '../components/CityChips';
import { StoreDirectoryFrame, StoreSearch } from '../components/StoreDirectoryFrame';
import { StoreList } from '../components/StoreList';
import { useStoreVisit } from '../components/useStoreVisit';
import { useWholeOutletList } from '../components/useWholeOutletList';
import { findCities, findOutlets, isInCity } from '../rules/findOutlets';

/** All outlets in one list: for restaurants in few cities. */
export const StoreLocationListScreen = () => {
  const label = useLabel();
  const outletList = useAppSelector(selectOutletList);
  const visit = useStoreVisit(1);
  useWholeOutletList();
  const [search, setSearch] = useState('');
  const [city, setCity] = useState<string>();
  const found = findOutlets(outletList, search);

  return (
    <StoreDirectoryFrame title={label('selectanotherstore', 'Select another store')} visit={visit}>
      <StoreSearch search={search} onChange={setSearch} />
      <CityChips cities={findCities(outletList)} selected={city} onSelect={setCity} />
      <StoreList
        outlets={city === undefined ? found : found.filter((outlet) => isInCity(outlet, city))}
        approximately="Approximately "
        emptySpace={75}
        onPressOutlet={visit.onPressOutlet}
      />
    </StoreDirectoryFrame>
  );
};
