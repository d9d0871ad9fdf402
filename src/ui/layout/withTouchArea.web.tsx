import { View } from 'react-native';
import type { WithTouchArea } from './withTouchArea.types';

/** Browsers know no touch margin: this part of the button reaches beyond it, behind its content. */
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
