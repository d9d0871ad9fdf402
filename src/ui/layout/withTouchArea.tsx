import type { WithTouchArea } from './withTouchArea.types';

/** Phones support `hitSlop` themselves. */
export const withTouchArea: WithTouchArea = (children) => children;
