import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import type { RefundStep } from '../../rules/refundSteps';

const color = appColors.c3A3A3A;

interface RefundTrackerProps {
  data: { steps: RefundStep[] };
}

/** Shows the steps of a refund below each other. The dots of completed steps are filled. */
export const RefundTracker = ({ data }: RefundTrackerProps) => (
  <View role="list">
    {data.steps.map(({ id, title, timestamp, status }, index) => (
      <View key={id} role="listitem" style={styles.step}>
        <View style={styles.marks}>
          <View style={[styles.dot, status === 'completed' && { backgroundColor: color }]} />
          {index < data.steps.length - 1 && <View style={styles.line} />}
        </View>
        <View style={styles.words}>
          <AppText size={12} color={appColors.c474b5c}>
            {title}
          </AppText>
          {timestamp !== undefined && (
            <AppText size={11} color={appColors.c7c7f8b}>
              {timestamp}
            </AppText>
          )}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  marks: { alignItems: 'center', paddingTop: 3 },
  dot: { width: 9, height: 9, borderWidth: 1.5, borderRadius: 5, borderColor: color },
  line: { flex: 1, width: 1, backgroundColor: appColors.ccccccc },
  words: { flex: 1, gap: 2, paddingBottom: 10 },
});
