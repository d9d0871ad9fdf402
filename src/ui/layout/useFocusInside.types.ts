import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** Moves the focus of screen readers and keyboards into an area when it appears, and back when it closes. */
export type UseFocusInside = (area: RefObject<ComponentRef<typeof View> | null>) => void;
