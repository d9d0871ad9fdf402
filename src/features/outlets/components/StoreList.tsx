import { FlatList, StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { useLabel } from '@/shell/label';
import { appColors } from '@/ui/tokens/colors';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { PressGuard } from '@/ui/layout/PressGuard';
import { NoOutlets } from './NoOutlets';
import { StoreItem } from './StoreItem';

interface StoreListProps {
  outlets: Outlet[];
  distancePrefix: string;
  /** Top margin of the text for an empty list. */
  emptySpace: number;
  onPressOutlet: (outlet: Outlet) => void;
}

const Divider = () => <View style={styles.divider} />;

/** Lists outlets in the store directory, either all of them or those of one city. */
export const StoreList = ({ outlets, distancePrefix, emptySpace, onPressOutlet }: StoreListProps) => {
  const label = useLabel();
  const renderStoreItem = ({ item }: { item: Outlet }) => (
    <StoreItem outlet={item} distancePrefix={distancePrefix} onPress={() => onPressOutlet(item)} />
  );
  return (
    <PressGuard style={styles.list}>
      <FlatList
        data={outlets}
        keyExtractor={({ outlet_id }) => String(outlet_id)}
        renderItem={renderStoreItem}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={<NoOutlets text={label('nostoresfound', 'No stores found')} space={emptySpace} />}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissOnDrag}
        showsVerticalScrollIndicator={false}
        style={styles.list}
      />
    </PressGuard>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  divider: { height: 1, backgroundColor: appColors.crgba01 },
});
