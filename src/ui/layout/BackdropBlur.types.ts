import type { ComponentType } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** Blurs the app behind a sheet. The blur grows instead of fading in, because half-transparent views don't blur. */
export type BackdropBlurComponent = ComponentType<{ points: number; progress: SharedValue<number> }>;
