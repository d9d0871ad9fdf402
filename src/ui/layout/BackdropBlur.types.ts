import type { ComponentType } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** Blurs the app behind a sheet. It grows instead of fading in: inside something half transparent nothing is blurred. */
export type BackdropBlurComponent = ComponentType<{ points: number; progress: SharedValue<number> }>;
