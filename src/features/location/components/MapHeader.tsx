import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { Back, SearchSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';

/** Covers the top of the map. `onChange` opens the search. */
export const MapHeader = ({ onChange }: { onChange: () => void }) => {
  const label = useLabel();
  const { top } = useSafeAreaInsets();
  const brandColor = useAppSelector(selectBrandColor);
  const goBack = useGoBack();

  return (
    <>
      <View style={[styles.header, { height: top + 55, paddingTop: top }]}>
        <AppTouchable
          aria-label={label('back', 'Back')}
          hitSlop={{ top: 19, bottom: 19, left: 15, right: 15 }}
          onPress={goBack}
          style={({ pressed }) => pressed && { opacity: 0.7 }}
        >
          <Back fill={appColors.c000} />
        </AppTouchable>
        <AppText role="heading" aria-level={1} size={16}>
          {capitalize(label('confirm_delivery_location', 'Confirm delivery location'))}
        </AppText>
      </View>
      <AppTouchable
        hitSlop={0}
        onPress={onChange}
        style={({ pressed }) => [styles.search, { top: top + 76 }, pressed && { opacity: 0.9 }]}
      >
        <SearchSvg fill={brandColor} />
        <AppText color={appColors.c707070} numberOfLines={1} style={styles.placeholder}>
          {label('searchArea', 'Search for area, street name…')}
        </AppText>
      </AppTouchable>
    </>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: appColors.cfff,
  },
  search: {
    position: 'absolute',
    left: 16,
    right: 16,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderWidth: 0.5,
    borderColor: appColors.cc9c9c9,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)',
  },
  placeholder: { flex: 1 },
});
