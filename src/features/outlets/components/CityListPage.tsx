import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ModalTitleHeader } from '@/info/components/ModalTitleHeader';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSelectedOutletCity } from '@/store/setters/application';
import { selectOutletList } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { findCities } from '../rules/findOutlets';
import { FindNearestOutletButton } from './FindNearestOutletButton';
import { ModalSearchInput } from './ModalSearchInput';
import type { PageKey } from './OutletCityPager';
import { SheetList } from './SheetList';

interface CityListPageProps {
  /** Closes the sheet. */
  onClose: () => void;
  /** Goes to another page of the sheet. */
  onClosePress: (page: PageKey) => void;
}

export const CityListPage = ({ onClose, onClosePress }: CityListPageProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const outletList = useAppSelector(selectOutletList);
  const [search, setSearch] = useState('');
  const [isLocatingNearestOutlet, setIsLocatingNearestOutlet] = useState(false);

  const onPressCity = (city: string) => {
    dispatch(setSelectedOutletCity(city));
    onClosePress('second');
  };

  return (
    <>
      <ModalTitleHeader title={label('select_outlet_city')} onClose={onClose} />
      <ModalSearchInput
        placeHolder={label('search_city', 'Search City')}
        inputValue={search}
        onChangeInputText={setSearch}
      />
      <FindNearestOutletButton {...{ isLocatingNearestOutlet, setIsLocatingNearestOutlet }} />
      <SheetList
        entries={findCities(outletList, search)}
        keyOf={(city) => city}
        renderEntry={(city) => (
          <AppTouchable isDimming hitSlop={0} onPress={() => onPressCity(city)} style={styles.city}>
            <AppText type="engsemibold" color={appColors.crgba087}>
              {capitalize(city)}
            </AppText>
          </AppTouchable>
        )}
      />
    </>
  );
};

const styles = StyleSheet.create({
  city: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: 10,
    marginHorizontal: dimensions.fullWidth * 0.04,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
});
