import { type ComponentRef, createContext, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Selected payment methods call this with the layout of their button, which has just appeared. */
export const SelectedButtonContext = createContext<(event: LayoutChangeEvent) => void>(() => {});

/** Scrolls down if the button of a selected payment method has appeared below the edge of the screen. */
export const useScrollToSelectedButton = () => {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollOffset = useRef(0);
  const visibleHeight = useRef(0);
  return {
    onSelectedButtonLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      const offsetToShowButton = layout.y + layout.height - visibleHeight.current;
      if (offsetToShowButton > scrollOffset.current) list.current?.scrollTo({ y: offsetToShowButton, animated: true });
    },
    scrollProps: {
      ref: list,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        scrollOffset.current = nativeEvent.contentOffset.y;
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        visibleHeight.current = nativeEvent.layout.height;
      },
    },
  };
};
