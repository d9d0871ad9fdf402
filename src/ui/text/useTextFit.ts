import { isTextCut } from './isTextCut';
import type { UseTextFit } from './useTextFit.types';

export const useTextFit: UseTextFit = (onMeasure) => ({
  onTextLayout: ({ nativeEvent }) => onMeasure(isTextCut(nativeEvent.lines)),
});
