import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInRight } from 'react-native-reanimated';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { icon } from '@/ui/icons/icon';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import {
  customFilter,
  type DateRange,
  type FilterName,
  filterNames,
  getFilterToShow,
  today,
} from '../../rules/statementPeriod';
import { CalenderView } from './CalenderView';
import { StatementFilterSkeleton } from './skeletons';

export interface AppliedFilter {
  name: FilterName;
  /** The days chosen in the calendar. Only the custom filter uses them. */
  picked: DateRange;
}

interface FilterViewProps {
  isFetching: boolean;
  applied: AppliedFilter;
  apply: (filter: AppliedFilter) => void;
}

const Funnel = icon<'fill'>(
  ['M20 44h216v20H20ZM56 116h144v20H56ZM96 188h64v20H96Z', 20, 44, 216, 164],
  appColors.cfff,
  [12, 12],
  { drawnSize: [12, 9] },
);

const useFilterLabels = (): Record<FilterName, string> => {
  const label = useLabel();
  return {
    today: label('today', 'today'),
    yesterday: label('yesterday', 'yesterday'),
    'this month': label('thismonth', 'this month'),
    'custom ( Date Range)': label('customdate', 'custom ( Date Range)'),
  };
};

const Options = ({ chosen, onPress }: { chosen: FilterName; onPress: (name: FilterName) => void }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const labels = useFilterLabels();
  return (
    <Animated.View role="menu" entering={SlideInRight.duration(400)} style={styles.options}>
      {filterNames.map((name) => {
        const isChosen = name === chosen;
        return (
          <AppTouchable
            key={name}
            role="menuitem"
            aria-selected={isChosen}
            isDimming
            hitSlop={0}
            onPress={() => onPress(name)}
            style={[styles.option, isChosen && { backgroundColor: brandColor }]}
          >
            <AppText uppercase color={isChosen ? appColors.cfff : appColors.c000}>
              {labels[name]}
            </AppText>
          </AppTouchable>
        );
      })}
    </Animated.View>
  );
};

/** Lets the guest choose the period of the statement. */
export const FilterView = ({ isFetching, applied, apply }: FilterViewProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [areOptionsShown, setAreOptionsShown] = useState(false);
  const [isShowCalenderView, setIsShowCalenderView] = useState(false);
  const [selectedDateRange, setSelectedDateRange] = useState(today);
  if (isFetching) return <StatementFilterSkeleton />;

  const apiCallOnFilterChange = (name: FilterName) => apply({ name, picked: selectedDateRange });
  const onPressFilterItem = (name: FilterName) => {
    setAreOptionsShown(false);
    if (name !== customFilter) {
      apiCallOnFilterChange(name);
      return;
    }
    setSelectedDateRange(today());
    setIsShowCalenderView(true);
  };
  return (
    <View style={styles.container}>
      <CalenderView
        isShowCalenderView={isShowCalenderView}
        setIsShowCalenderView={setIsShowCalenderView}
        selectedDateRange={selectedDateRange}
        setSelectedDateRange={setSelectedDateRange}
        apiCallOnFilterChange={() => apiCallOnFilterChange(customFilter)}
      />
      <View style={styles.row}>
        <AppText size={12} uppercase numberOfLines={1} color={appColors.crgba087} style={styles.shown}>
          {getFilterToShow(applied.name, applied.picked)}
        </AppText>
        <AppTouchable
          isDimming
          aria-expanded={areOptionsShown}
          hitSlop={10}
          onPress={() => setAreOptionsShown(!areOptionsShown)}
          style={[styles.button, { backgroundColor: brandColor }]}
        >
          <AppText size={12} type="bold" uppercase numberOfLines={1} adjustsFontSizeToFit color={appColors.cfff}>
            {label('filter', 'filter')}
          </AppText>
          <Funnel />
        </AppTouchable>
      </View>
      {areOptionsShown && <Options chosen={applied.name} onPress={onPressFilterItem} />}
    </View>
  );
};

const HEIGHT = 58;

const styles = StyleSheet.create({
  container: { zIndex: 1, height: HEIGHT },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    paddingHorizontal: 15,
  },
  shown: { flexShrink: 1 },
  button: {
    width: 76,
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
    borderRadius: 3,
  },
  options: {
    position: 'absolute',
    top: HEIGHT - 10,
    right: 15,
    minWidth: 200,
    backgroundColor: appColors.cfff,
    boxShadow: '0 3px 12px rgba(0, 0, 0, 0.18)',
  },
  option: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: appColors.ce7e7e7,
  },
});
