import { StyleSheet, View } from 'react-native';

/** Blocks touches on everything in its parent. */
export const TouchBlockingOverlay = ({ isLoading }: { isLoading: boolean }) =>
  isLoading && <View style={[StyleSheet.absoluteFill, styles.cover]} />;

const styles = StyleSheet.create({ cover: { zIndex: 1 } });
