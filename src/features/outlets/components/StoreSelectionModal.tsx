import { useState } from 'react';
import { ModalTitleHeader } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOutletList } from '@/store/slices/applicationState';
import { BusyCover } from '@/ui/loaders/BusyCover';
import { appColors } from '@/ui/tokens/colors';
import { findOutlets } from '../rules/findOutlets';
import { FindNearestOutletButton } from './FindNearestOutletButton';
import { ModalSearchInput } from './ModalSearchInput';
import { OutletCard } from './OutletCard';
import type { PageKey } from './OutletCityPager';
import { SheetList } from './SheetList';
import type { NearestOutletSearch } from './useFindNearestOutlet';

interface StoreSelectionModalProps extends NearestOutletSearch {
  /** Goes to another page of the sheet. */
  onClose: (page: PageKey) => void;
  /** Closes the sheet. */
  onCloseOutletSelection: () => void;
}

/** The page of the outlet sheet that lists the outlets of the chosen city. */
export const StoreSelectionModal = ({ onClose, onCloseOutletSelection, ...nearest }: StoreSelectionModalProps) => {
  const label = useLabel();
  const outletList = useAppSelector(selectOutletList);
  const city = useAppSelector((state) => state.applicationState.selectedOutletCity);
  const [search, setSearch] = useState('');
  const outlets = findOutlets(outletList, search).filter(({ outlet_address: address }) => address?.city === city);

  return (
    <>
      <ModalTitleHeader
        title={`${label('outlet_in', 'OUTLETS IN')} ${city ?? ''}`}
        isShowBackArrow
        onBackPress={() => onClose('first')}
        onClose={onCloseOutletSelection}
      />
      <ModalSearchInput
        placeHolder={label('search_outlet', 'Search Outlets')}
        inputValue={search}
        onChangeInputText={setSearch}
      />
      <FindNearestOutletButton {...nearest} />
      <SheetList
        entries={outlets}
        keyOf={({ outlet_id }) => String(outlet_id)}
        renderEntry={(outlet) => <OutletCard item={outlet} />}
      />
      {nearest.isLocatingNearestOutlet && <BusyCover size="large" color={appColors.c000} />}
    </>
  );
};
