import { FlatList, StyleSheet } from 'react-native';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { useLabel } from '@/shell/label';
import { capitalize } from '@/ui/text/textCase';
import { ListFooterArt } from './ListFooterArt';
import { NoOutlets } from './NoOutlets';

interface SheetListProps<Entry> {
  entries: Entry[];
  keyOf: (entry: Entry) => string;
  renderEntry: (entry: Entry) => React.ReactElement;
}

/** The list on each page of the outlet sheet. */
export const SheetList = <Entry,>({ entries, keyOf, renderEntry }: SheetListProps<Entry>) => {
  const label = useLabel();
  return (
    <FlatList
      data={entries}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderEntry(item)}
      ListEmptyComponent={<NoOutlets text={capitalize(label('no_result_found'))} />}
      ListFooterComponent={ListFooterArt}
      ListFooterComponentStyle={styles.footer}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dismissOnDrag}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  footer: { flexGrow: 1 },
});
