import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** Puts the reader of the screen, or the keyboard, at the start of a new area, and back where it was in the end. */
export type UseFocusInside = (area: RefObject<ComponentRef<typeof View> | null>) => void;
