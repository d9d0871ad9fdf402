import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { Sample, SampleRow } from './Sample';

const shades = [0.08, 0.3, 0.6, 1];

const Swatch = ({ name, color }: { name: string; color?: string }) => (
  <Sample name={name} style={styles.sample}>
    <View style={[styles.swatch, { backgroundColor: color }]} />
  </Sample>
);

export const ColourSamples = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <SampleRow>
      {shades.map((opacity) => (
        <Swatch key={opacity} name={`brand ${opacity}`} color={getBrandColorWithOpacity(opacity, brandColor)} />
      ))}
      {Object.entries(appColors).map(([name, color]) => (
        <Swatch key={name} name={name} color={color} />
      ))}
    </SampleRow>
  );
};

const styles = StyleSheet.create({
  sample: { width: 66 },
  swatch: { height: 32, borderRadius: 6, borderWidth: 1, borderColor: appColors.cdddddd },
});
