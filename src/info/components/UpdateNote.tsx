import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';

// Needed twice, because Android only uses the `lineHeight` prop, and other platforms only the one in `style`.
const lineHeight = 20;

/** Describes an update. The restaurant's own text replaces `defaultNote`. */
export const UpdateNote = ({ defaultNote }: { defaultNote?: string }) => {
  const label = useLabel();
  const note = label('update_note', defaultNote);
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={[styles.box, { backgroundColor: getBrandColorWithOpacity(0.18, brandColor) }]}>
      <View style={styles.heading}>
        <View style={styles.disc}>
          <Svg width={12} height={10} aria-hidden>
            <Path d="M1.5 5l3 3.2l6-6.4" fill="none" stroke={appColors.c15a84e} strokeWidth={2} strokeLinecap="round" />
          </Svg>
        </View>
        <AppText type="engsemibold" size={16} color={appColors.crgba087}>
          {label('about_update', 'About update')}
        </AppText>
      </View>
      <AppText color={appColors.crgba087} lineHeight={lineHeight} style={{ lineHeight }}>
        {note && `${note}\n\n`}
        {label('please_upadte', 'Please update our new app update.')}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { padding: 16, gap: 12, borderRadius: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  disc: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.cfff,
  },
});
