import { View } from 'react-native';
import type { WithTouchArea } from './withTouchArea.types';

/** Browsers don't support `hitSlop`, so this adds an invisible view that extends beyond the button. */
export const withTouchArea: WithTouchArea = (children, hitSlop) => {
  if (!hitSlop) return children;
  const margins =
    typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : hitSlop;
  const { top = 0, right = 0, bottom = 0, left = 0 } = margins;
  return (
    <>
      <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left, zIndex: -1 }} />
      {children}
    </>
  );
};
