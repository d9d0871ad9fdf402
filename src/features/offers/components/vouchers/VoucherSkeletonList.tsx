import { ScrollView, StyleSheet, View } from 'react-native';
import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth * 0.9;
const inner = width - 20;

const VoucherSkeleton = () => (
  <ContentLoader width={width} height={160} speed={1.5} backgroundColor="#f0f0f0" foregroundColor="#e0e0e0" aria-hidden>
    <Rect x={10} y={20} rx={4} ry={4} width={inner * 0.7} height={18} />
    <Rect x={10} y={45} rx={4} ry={4} width={inner * 0.4} height={14} />
    <Rect x={10} y={75} rx={3} ry={3} width={inner * 0.8} height={10} />
    <Rect x={10} y={90} rx={3} ry={3} width={inner * 0.6} height={10} />
    <Rect x={10} y={112} width={inner} height={2} />
    <Rect x={10} y={128} rx={4} ry={4} width={80} height={14} />
    <Rect x={width - 110} y={122} rx={15} ry={15} width={100} height={28} />
  </ContentLoader>
);

export const VoucherSkeletonList = () => (
  <ScrollView contentContainerStyle={styles.list} showsVerticalScrollIndicator={false}>
    {[1, 2].map((index) => (
      <View key={index} style={styles.voucher}>
        <VoucherSkeleton />
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { alignItems: 'center', paddingVertical: 16 },
  voucher: { marginBottom: 20 },
});
