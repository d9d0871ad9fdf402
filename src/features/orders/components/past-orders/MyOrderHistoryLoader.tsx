import { StyleSheet, View } from 'react-native';
import { loader } from '@/ui/loaders/loader';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

const inner = dimensions.fullWidth - 60;
const CardLoader = loader(inner, 158, [
  [0, 0, inner * 0.5, 16, 4],
  [0, 28, 96, 24, 6],
  [inner - 64, 32, 64, 18, 4],
  [0, 76, inner, 14, 4],
  [0, 98, inner * 0.7, 14, 4],
  [0, 122, inner * 0.45, 12, 4],
  [0, 144, 90, 12, 4],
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
