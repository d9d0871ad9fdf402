import { useDeferredValue, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const ROW_HEIGHT = 30;
/** The selected number is in the middle, with one row above and one below. */
const VISIBLE_ROWS = 3;
/** How many times the numbers are repeated, so that the wheel seems endless. */
const REPEATS = 200;
/** The wheel has stopped if it hasn't scrolled for this long. Browsers report its last position 100 ms late. */
const STOP_MS = 150;

interface WheelProps {
  name: string;
  values: number[];
  selected: number;
  onSelect: (value: number) => void;
}

const getItemLayout = (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index });

/**
 * Keeps the selected number in the middle of the wheel. Rows are counted from the top, over all repetitions of the
 * numbers.
 */
const useWheelRows = ({ values, selected, onSelect }: Omit<WheelProps, 'name'>) => {
  const list = useRef<FlatList<number>>(null);
  const count = values.length;
  /** The row in the middle repetition, so that the wheel can turn far in both directions. */
  const rowOf = (value: number) => (REPEATS / 2) * count + values.indexOf(value);
  const selectedRow = useRef(rowOf(selected));

  const scrollTo = (index: number, animated = true) =>
    list.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
  const stopTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Once the wheel has stopped, turns it to the selected number, because it may stop too early on slow phones. */
  const alignOnceStopped = () => {
    clearTimeout(stopTimer.current);
    stopTimer.current = setTimeout(() => scrollTo(selectedRow.current), STOP_MS);
  };

  // The value may have changed elsewhere, for example because a booking has loaded.
  const showSelected = useEffectEvent(() => {
    if (values[selectedRow.current % count] === selected) return;
    selectedRow.current = rowOf(selected);
    scrollTo(selectedRow.current, false);
  });
  // A normal effect would run too late. The wheel may have moved on by then, and this would turn it back.
  useLayoutEffect(() => showSelected(), [selected]);

  const select = (row: number) => {
    const value = values[row % count];
    if (value === undefined || row === selectedRow.current) return;
    selectedRow.current = row;
    onSelect(value);
  };

  /** True while the wheel turns to a pressed number. The numbers that it passes on the way aren't selected. */
  const isTurningToPressed = useRef(false);
  const press = (row: number) => {
    if (row !== selectedRow.current) isTurningToPressed.current = true;
    select(row);
    scrollTo(row);
  };
  const turn = (rows: number) => press(selectedRow.current + rows);
  const onScrollBeginDrag = () => {
    isTurningToPressed.current = false;
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const topRow = Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT);
    const middleRow = topRow + 1;
    // A new list is at its top before it jumps to `initialScrollIndex`.
    const hasJumpedToStart = middleRow >= count;
    if (!hasJumpedToStart) return;
    if (!isTurningToPressed.current) select(middleRow);
    else if (middleRow === selectedRow.current) isTurningToPressed.current = false;
    alignOnceStopped();
  };

  return { list, rowOf, press, turn, onScroll, onScrollBeginDrag };
};

/** An endless wheel of numbers, with two buttons that turn it by one. */
export const Wheel = ({ name, values, selected, onSelect }: WheelProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const count = values.length;
  const { list, rowOf, press, turn, onScroll, onScrollBeginDrag } = useWheelRows({ values, selected, onSelect });
  /** Deferred, because a fast swipe passes many numbers, and each of them re-renders all rows. */
  const highlighted = useDeferredValue(selected);

  return (
    <View role="group" aria-label={name} style={styles.wheel}>
      <FlatList
        ref={list}
        role="radiogroup"
        data={Array.from({ length: REPEATS * count }, (_, index) => index)}
        keyExtractor={String}
        getItemLayout={getItemLayout}
        // Has to stay up to date, because the list only scrolls there once it has been laid out.
        initialScrollIndex={rowOf(highlighted) - 1}
        initialNumToRender={5}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        onScroll={onScroll}
        scrollEventThrottle={16}
        onScrollBeginDrag={onScrollBeginDrag}
        nestedScrollEnabled
        renderItem={({ item: index }) => {
          const value = values[index % count];
          const isSelected = value === highlighted;
          return (
            <AppTouchable
              role="radio"
              aria-checked={isSelected}
              hitSlop={0}
              onPress={() => press(index)}
              style={[styles.row, isSelected && { backgroundColor: brandColor }]}
            >
              <AppText size={21} isNumericValue color={isSelected ? appColors.cfff : appColors.c9A9A9A}>
                {String(value).padStart(2, '0')}
              </AppText>
            </AppTouchable>
          );
        }}
        style={styles.list}
      />
      <View style={styles.buttons}>
        <AppTouchable aria-label={`${name} +`} hitSlop={0} onPress={() => turn(1)} style={styles.turn}>
          <AppText size={21} color={appColors.c293142}>
            ^
          </AppText>
        </AppTouchable>
        <AppTouchable aria-label={`${name} −`} hitSlop={0} onPress={() => turn(-1)} style={styles.turn}>
          <AppText size={21} color={appColors.c293142} style={styles.down}>
            ^
          </AppText>
        </AppTouchable>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  wheel: { flex: 1, flexDirection: 'row', height: VISIBLE_ROWS * ROW_HEIGHT, paddingLeft: 6 },
  list: { flex: 1 },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  buttons: { flex: 0.7 },
  turn: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  down: { transform: [{ rotate: '180deg' }] },
});
