import { StyleSheet, View } from 'react-native';
import { loader } from '@/ui/loaders/loader';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

const inner = dimensions.fullWidth - 60;
const CardLoader = loader(inner, 158, [
  { x: 0, y: 0, width: inner * 0.5, height: 16 },
  { x: 0, y: 28, width: 96, height: 24, radius: 6 },
  { x: inner - 64, y: 32, width: 64, height: 18 },
  { x: 0, y: 76, width: inner, height: 14 },
  { x: 0, y: 98, width: inner * 0.7, height: 14 },
  { x: 0, y: 122, width: inner * 0.45, height: 12 },
  { x: 0, y: 144, width: 90, height: 12 },
]);

/** Two skeleton cards, shown while past orders are loading. */
export const MyOrderHistoryLoader = () =>
  ['first', 'second'].map((key) => (
    <View key={key} style={styles.card}>
      <CardLoader />
    </View>
  ));

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 15,
    marginTop: 15,
    padding: 14,
    borderWidth: 1,
    borderColor: appColors.crgba01,
    borderRadius: 12,
  },
});
