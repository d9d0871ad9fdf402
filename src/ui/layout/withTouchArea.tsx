import type { WithTouchArea } from './withTouchArea.types';

/** Phones enlarge what can be touched by themselves. */
export const withTouchArea: WithTouchArea = (children) => children;
