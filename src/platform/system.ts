import { Platform } from 'react-native';
import type { System } from './system.types';

/** Which of the two phone systems the app runs on. */
export const system: System = Platform.OS === 'ios' ? 'ios' : 'android';
