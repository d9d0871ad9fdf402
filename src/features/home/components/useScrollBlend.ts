import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

export interface HomeColours {
  /** The colour while the page is scrolled to the top. */
  animatedBackgroundColor: SharedValue<string>;
  scrollY: SharedValue<number>;
}

/** How far the guest has to scroll until the background is white. */
const BLEND_DISTANCE = 200;

/** The background above the dishes, which turns white as the guest scrolls. */
export const useScrollBlend = ({ animatedBackgroundColor, scrollY }: HomeColours) =>
  useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      Math.min(Math.max(scrollY.get() / BLEND_DISTANCE, 0), 1),
      [0, 1],
      [animatedBackgroundColor.get(), '#FFFFFF'],
    ),
  }));
