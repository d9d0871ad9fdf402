import { useDeferredValue, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const ROW = 30;
/** Nobody turns a wheel so often that it ends. */
const TURNS = 200;
/** A wheel that has not moved for so long rests, in milliseconds. Browsers tell where it has stopped 100 too late. */
const REST = 150;

interface WheelProps {
  name: string;
  values: number[];
  selected: number;
  onSelect: (value: number) => void;
}

const getItemLayout = (_: unknown, index: number) => ({ length: ROW, offset: ROW * index, index });

/** Numbers that go round without end, and two buttons that turn them by one. */
export const Wheel = ({ name, values, selected, onSelect }: WheelProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const list = useRef<FlatList<number>>(null);
  const count = values.length;
  const placeOf = (value: number) => (TURNS / 2) * count + values.indexOf(value);
  /** The row that is chosen. */
  const place = useRef(placeOf(selected));
  /** A fling passes many numbers: the list hears of them when there is time. Each time it draws all its rows. */
  const marked = useDeferredValue(selected);

  const turnTo = (index: number, animated = true) =>
    list.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
  // It may have been set from elsewhere.
  const follow = useEffectEvent(() => {
    if (values[place.current % count] === selected) return;
    place.current = placeOf(selected);
    turnTo(place.current, false);
  });
  // Any later, and the wheel would have turned on since: it would be turned back.
  useLayoutEffect(() => follow(), [selected]);

  const choose = (index: number) => {
    const value = values[index % count];
    if (value === undefined || index === place.current) return;
    place.current = index;
    onSelect(value);
  };

  /** A press turns it. On a slow phone it stands still on its way. */
  const isOnItsWay = useRef(false);
  const press = (index: number) => {
    if (index !== place.current) isOnItsWay.current = true;
    choose(index);
    turnTo(index);
  };

  // Otherwise what stands in the middle is what the guest has chosen. They may go on before it rests.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const middle = Math.round(nativeEvent.contentOffset.y / ROW) + 1;
    // It stands at its beginning only until it is in place.
    if (middle < count) return;
    if (middle === place.current) isOnItsWay.current = false;
    if (!isOnItsWay.current) choose(middle);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => turnTo(place.current), REST);
  };

  return (
    <View role="group" aria-label={name} style={styles.wheel}>
      <FlatList
        ref={list}
        role="radiogroup"
        data={Array.from({ length: TURNS * count }, (_, index) => index)}
        keyExtractor={String}
        getItemLayout={getItemLayout}
        initialScrollIndex={placeOf(marked) - 1}
        initialNumToRender={5}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        onScroll={onScroll}
        scrollEventThrottle={16}
        onScrollBeginDrag={() => {
          isOnItsWay.current = false;
        }}
        nestedScrollEnabled
        renderItem={({ item: index }) => {
          const value = values[index % count];
          const isSelected = value === marked;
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
        <AppTouchable aria-label={`${name} +`} hitSlop={0} onPress={() => press(place.current + 1)} style={styles.turn}>
          <AppText size={21} color={appColors.c293142}>
            ^
          </AppText>
        </AppTouchable>
        <AppTouchable aria-label={`${name} −`} hitSlop={0} onPress={() => press(place.current - 1)} style={styles.turn}>
          <AppText size={21} color={appColors.c293142} style={styles.down}>
            ^
          </AppText>
        </AppTouchable>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  wheel: { flex: 1, flexDirection: 'row', height: 3 * ROW, paddingLeft: 6 },
  list: { flex: 1 },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  buttons: { flex: 0.7 },
  turn: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  down: { transform: [{ rotate: '180deg' }] },
});
