import { type ComponentRef, createContext, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Told by a chosen row what has opened below it. */
export const ChosenPartContext = createContext<(event: LayoutChangeEvent) => void>(() => {});

/** The last methods open their button below the edge of the screen: the list then moves up by what is missing. */
export const useChosenInSight = () => {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const top = useRef(0);
  const height = useRef(0);
  return {
    onChosenPart: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      const y = layout.y + layout.height - height.current;
      if (y > top.current) list.current?.scrollTo({ y, animated: true });
    },
    scrollProps: {
      ref: list,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        top.current = nativeEvent.contentOffset.y;
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        height.current = nativeEvent.layout.height;
      },
    },
  };
};
