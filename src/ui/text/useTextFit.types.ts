import type { TextProps } from 'react-native';

/** Calls `onMeasure` with true if the text needs more than three lines. Pass the returned props to that text. */
export type UseTextFit = (onMeasure: (isCut: boolean) => void) => Pick<TextProps, 'onTextLayout'>;
