import { StyleSheet, View } from 'react-native';
import type { SavedAddress } from '@/constants/records/address';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalizeName } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { addressDetails } from '../rules/addressDetails';
import { AddressTagIcon } from './AddressTagIcon';

interface SavedAddressItemProps {
  item: SavedAddress;
  onEdit: (item: SavedAddress) => void;
  onDelete: (item: SavedAddress) => void;
}

/** A saved address with links to edit and delete it. */
export const SavedAddressItem = ({ item, onEdit, onDelete }: SavedAddressItemProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const tag = capitalizeName(item.tag);

  const renderLink = (text: string, onPress: (item: SavedAddress) => void) => (
    <AppTouchable isDimming hitSlop={16} aria-label={`${text} ${tag}`} onPress={() => onPress(item)}>
      <AppText size={12} type="bold" uppercase color={brandColor} style={styles.link}>
        {text}
      </AppText>
    </AppTouchable>
  );
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AddressTagIcon tag={item.tag} />
        <AppText size={16} type="engsemibold" color={brandColor} style={styles.tag}>
          {tag}
        </AppText>
      </View>
      <AppText type="regular" lineHeight={20} color={appColors.crgba062}>
        {addressDetails(item)}
      </AppText>
      <View style={[styles.row, styles.links]}>
        {renderLink(label('edit', 'EDIT'), onEdit)}
        {renderLink(label('delete', 'DELETE'), onDelete)}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 15,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tag: { flex: 1 },
  links: { gap: 32, marginTop: 4 },
  link: { textDecorationLine: 'underline' },
});
