import { phone } from './browserPhone.web';
import type { System } from './system.types';

export const system: System = phone.system;
