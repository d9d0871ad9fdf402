import { type ComponentRef, createContext, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Selected payment methods call this with the layout of their button, which has just appeared. */
export const SelectedButtonContext = createContext<(event: LayoutChangeEvent) => void>(() => {});

/** Scrolls down if the button of a selected payment method has appeared below the edge of the screen. */
export const useScrollToSelectedButton = () => {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const top = useRef(0);
  const height = useRef(0);
  return {
    onSelectedButtonLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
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
