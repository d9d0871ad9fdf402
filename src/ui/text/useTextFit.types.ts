import type { TextProps } from 'react-native';

/** Tells, once a text of up to three lines is laid out, whether some of it is hidden. Takes the props it returns. */
export type UseTextFit = (onFit: (isCut: boolean) => void) => Pick<TextProps, 'onTextLayout'>;
