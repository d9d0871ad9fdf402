import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Ellipse, Path } from 'react-native-svg';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';

/**
 * A pin that stays in place while the map moves underneath. Pass the map's bottom padding, so that the tip of the pin
 * marks the centre of the map.
 */
export const CentrePin = ({ bottomPadding }: { bottomPadding: number }) => (
  <View style={[StyleSheet.absoluteFill, styles.middle, { paddingBottom: bottomPadding }]}>
    <View testID="centre-pin" style={styles.pin}>
      <Svg width={40} height={42} viewBox="0 0 40 42" aria-hidden>
        <Ellipse cx={20} cy={40} rx={5} ry={2} fill={appColors.crgba032} />
        <Path
          d="M20 40C14 32 6 25 6 15a14 14 0 0 1 28 0c0 10-8 17-14 25Z"
          fill={useAppSelector(selectBrandColor)}
          stroke={appColors.cfff}
          strokeWidth={1.5}
        />
        <Circle cx={20} cy={15} r={5} fill={appColors.cfff} />
      </Svg>
    </View>
  </View>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  // Puts the tip of the pin at the centre, not the middle of the pin. The bottom two pixels are the shadow.
  pin: { marginTop: -40, marginBottom: -2 },
});
