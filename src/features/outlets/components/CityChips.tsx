import { ScrollView, StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface CityChipsProps {
  cities: string[];
  /** `undefined` means all cities. */
  selected: string | undefined;
  onSelect: (city: string | undefined) => void;
}

export const CityChips = ({ cities, selected, onSelect }: CityChipsProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {[undefined, ...cities].map((city) => {
        const isSelected = city === selected;
        return (
          <AppTouchable
            key={city ?? ''}
            role="radio"
            aria-checked={isSelected}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => onSelect(city)}
            style={[styles.chip, isSelected && { backgroundColor: brandColor, borderColor: brandColor }]}
          >
            <AppText size={16} type="engsemibold" uppercase color={isSelected ? appColors.cfff : appColors.crgba087}>
              {city ?? 'ALL'}
            </AppText>
          </AppTouchable>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  chips: { gap: 10, paddingHorizontal: 20, paddingBottom: 16 },
  chip: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: appColors.cdddddd,
    borderRadius: 20,
    backgroundColor: appColors.cfff,
  },
});
