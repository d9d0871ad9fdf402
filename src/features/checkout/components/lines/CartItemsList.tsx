import { StyleSheet, View } from 'react-native';
import type { CartItems } from '@/constants/records/cart';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { PressGuard } from '@/ui/layout/PressGuard';
import { appColors } from '@/ui/tokens/colors';
import { cartLines, type CartRow, type LineView } from '../../rules/cartLines';
import { CartItemNameView } from './CartItemNameView';
import { CartItemQuantityView } from './CartItemQuantityView';

const CartLineView = ({ line }: { line: LineView }) => {
  const [name, ...partners] = line.names;
  return (
    <View style={partners.length > 0 && styles.pair}>
      <View style={styles.line}>
        <View style={styles.name}>{name && <CartItemNameView {...name} />}</View>
        <CartItemQuantityView line={line} />
      </View>
      {partners.map((partner) => (
        <CartItemNameView key={partner.entry.item_id} {...partner} />
      ))}
    </View>
  );
};

const Rows = ({ rows }: { rows: CartRow[] }) => {
  const brandColor = useAppSelector(selectBrandColor);
  return rows.map((row) =>
    'coupled' in row ? (
      <View key={row.key} style={[styles.coupled, { borderLeftColor: brandColor }]}>
        <Rows rows={row.coupled} />
      </View>
    ) : (
      <CartLineView key={row.key} line={row} />
    ),
  );
};

const keysOf = (rows: CartRow[]): string[] => rows.flatMap((row) => ('coupled' in row ? keysOf(row.coupled) : row.key));

export const CartItemsList = ({ items }: { items: CartItems }) => {
  const isMember = useAppSelector(selectIsClubMember);
  const rows = cartLines(items, isMember);
  return (
    <PressGuard keys={keysOf(rows)} style={styles.list}>
      <Rows rows={rows} />
    </PressGuard>
  );
};

const styles = StyleSheet.create({
  list: {
    gap: 16,
    paddingTop: 15,
    paddingBottom: 20,
    marginHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cdedede,
  },
  line: { flexDirection: 'row', gap: 20 },
  name: { flex: 1 },
  pair: { gap: 14 },
  coupled: { gap: 16, paddingLeft: 10, borderLeftWidth: 5 },
});
