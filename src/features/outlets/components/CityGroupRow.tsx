import { StyleSheet, View } from 'react-native';
import type { Outlet } from '@/constants/records/outlet';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { type CityGroup, cityNameOf } from '../rules/findOutlets';

interface CityGroupRowProps {
  group: CityGroup;
  onPressCity: (outlets: Outlet[]) => void;
}

/** One letter of the city directory, with its cities. */
export const CityGroupRow = ({ group, onPressCity }: CityGroupRowProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const backgroundColor = getBrandColorWithOpacity(0.15, brandColor);
  return (
    <View style={styles.row}>
      <View style={[styles.letter, { backgroundColor: brandColor }]}>
        <AppText size={22} color={appColors.cfff}>
          {group.letter}
        </AppText>
      </View>
      <View style={styles.cities}>
        {group.outlets.map((outlets) => {
          const city = cityNameOf(outlets[0]);
          return (
            <AppTouchable
              key={city}
              isDimming
              hitSlop={0}
              onPress={() => onPressCity(outlets)}
              style={[styles.city, { backgroundColor }]}
            >
              <AppText size={16} uppercase color={appColors.crgba087}>
                {city}
              </AppText>
            </AppTouchable>
          );
        })}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 20, paddingBottom: 27 },
  letter: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  cities: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  city: {
    maxWidth: '100%',
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 6,
  },
});
