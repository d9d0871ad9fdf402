import { FlatList, StyleSheet } from 'react-native';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { ListFooterArt } from './ListFooterArt';
import { NoResultText } from './NoResultText';

interface SheetListProps<Entry> {
  entries: Entry[];
  keyOf: (entry: Entry) => string;
  renderEntry: (entry: Entry) => React.ReactElement;
}

/** The list of a page in the sheet of outlets. */
export const SheetList = <Entry,>({ entries, keyOf, renderEntry }: SheetListProps<Entry>) => (
  <FlatList
    data={entries}
    keyExtractor={keyOf}
    renderItem={({ item }) => renderEntry(item)}
    ListEmptyComponent={NoResultText}
    ListFooterComponent={ListFooterArt}
    ListFooterComponentStyle={styles.footer}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode={dismissOnDrag}
    showsVerticalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  footer: { flexGrow: 1 },
});
