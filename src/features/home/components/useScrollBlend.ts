import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

export interface HomeColours {
  /** The colour of the home screen while it stands at its top. */
  animatedBackgroundColor: SharedValue<string>;
  scrollY: SharedValue<number>;
}

/** So far the page scrolls until everything above it is white. */
const BLEND_DISTANCE = 200;

/** The ground of all that lies above the dishes, worked out where the scrolling is. */
export const useScrollBlend = ({ animatedBackgroundColor, scrollY }: HomeColours) =>
  useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      Math.min(Math.max(scrollY.get() / BLEND_DISTANCE, 0), 1),
      [0, 1],
      [animatedBackgroundColor.get(), '#FFFFFF'],
    ),
  }));
