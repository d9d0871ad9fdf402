import type { ReactNode } from 'react';
import type { PressableProps } from 'react-native';

export type WithTouchArea = (children: ReactNode, hitSlop: PressableProps['hitSlop']) => ReactNode;
