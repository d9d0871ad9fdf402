import { isTextCut } from './isTextCut';
import type { UseTextFit } from './useTextFit.types';

export const useTextFit: UseTextFit = (onFit) => ({
  onTextLayout: ({ nativeEvent }) => onFit(isTextCut(nativeEvent.lines)),
});
