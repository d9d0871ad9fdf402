import { Platform } from 'react-native';
import type { System } from './system.types';

export const system: System = Platform.OS === 'ios' ? 'ios' : 'android';
