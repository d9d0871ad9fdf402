import { StyleSheet, View } from 'react-native';

/** Keeps touches from all that its parent holds. */
export const TouchBlockingOverlay = ({ isLoading }: { isLoading: boolean }) =>
  isLoading && <View style={[StyleSheet.absoluteFill, styles.cover]} />;

const styles = StyleSheet.create({ cover: { zIndex: 1 } });
