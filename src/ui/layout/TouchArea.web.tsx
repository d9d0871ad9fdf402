import { type PressableProps, View } from 'react-native';

const sidesOf = (hitSlop: PressableProps['hitSlop']) =>
  typeof hitSlop === 'number' ? { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop } : (hitSlop ?? {});

/** Browsers know no touch margin: this part of the button reaches beyond it, behind its content. */
export const TouchArea = ({ hitSlop }: { hitSlop: PressableProps['hitSlop'] }) => {
  const { top = 0, right = 0, bottom = 0, left = 0 } = sidesOf(hitSlop);
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left, zIndex: -1 }} />;
};
