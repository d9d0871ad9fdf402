import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Asks guests without a known location to choose one. `onChange` opens the search. */
export const SelectLocationPrompt = ({ onChange }: { onChange: () => void }) => {
  const label = useLabel();
  return (
    <View style={styles.prompt}>
      <AppText size={16} type="engsemibold">
        {label('select_a_location', 'Select a location')}
      </AppText>
      <AppText type="regular" lineHeight={20} color={appColors.crgba062}>
        {label('select_a_location_note', 'Move the map until the pin is on your location, or search for your address.')}
      </AppText>
      <AppButton title={label('locate_manually', 'LOCATE MANUALLY')} onPress={onChange} style={styles.button} />
    </View>
  );
};

const styles = StyleSheet.create({ prompt: { gap: 8 }, button: { marginTop: 8 } });
