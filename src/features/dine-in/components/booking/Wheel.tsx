import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const ROW = 30;
/** Nobody turns a wheel so often that it ends. */
const TURNS = 200;
/** A wheel that has not moved for so long rests, in milliseconds. */
const REST = 100;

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
  const place = useRef(placeOf(selected));

  const turnTo = (index: number, animated = true) => {
    place.current = index;
    list.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
  };
  // It may have been set from elsewhere.
  const follow = useEffectEvent(() => {
    if (values[place.current % count] !== selected) turnTo(placeOf(selected), false);
  });
  useEffect(() => follow(), [selected]);

  /** A press is turning it. On a slow phone it stands still on its way. */
  const isPressed = useRef(false);
  const select = (index: number) => {
    turnTo(index);
    const value = values[index % count];
    if (value !== undefined && value !== selected) onSelect(value);
  };

  const press = (index: number) => {
    isPressed.current ||= index !== place.current;
    select(index);
  };

  // Whatever stands in the middle is what the guest has chosen, but for a press: that one counts until it has arrived.
  const [restingAt, setRestingAt] = useState<{ offset: number }>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setRestingAt({ offset }), REST);
  };
  const selectMiddle = useEffectEvent(() => {
    if (!restingAt) return;
    const middle = Math.round(restingAt.offset / ROW) + 1;
    isPressed.current &&= middle !== place.current;
    select(isPressed.current ? place.current : middle);
  });
  useEffect(() => selectMiddle(), [restingAt]);

  return (
    <View role="group" aria-label={name} style={styles.wheel}>
      <FlatList
        ref={list}
        role="radiogroup"
        data={Array.from({ length: TURNS * count }, (_, index) => index)}
        keyExtractor={String}
        getItemLayout={getItemLayout}
        initialScrollIndex={placeOf(selected) - 1}
        initialNumToRender={5}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        onScroll={onScroll}
        onScrollBeginDrag={() => {
          isPressed.current = false;
        }}
        nestedScrollEnabled
        renderItem={({ item: index }) => {
          const value = values[index % count];
          const isSelected = value === selected;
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
