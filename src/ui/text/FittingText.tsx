/** On phones, `Text` can shrink to fit by itself. */
export { Text as FittingText } from 'react-native';
