import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { VelmoraBrandLogo } from '@/ui/icons/brandIcons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Tells guests who stores the data that they enter in the form above. */
export const VelmoraNotice = () => {
  const label = useLabel();
  const text = label(
    'login_disclaimer_text',
    "By logging in, you're accessing the Velmora Central database. Your data is encrypted and safely locked down across all Velmora apps.",
  );
  return (
    <View style={styles.notice}>
      <AppText size={11} lineHeight={16} color={appColors.crgba062} style={styles.text}>
        <AppText size={11} type="bold" color={appColors.crgba062}>
          {label('important', 'Important')}
        </AppText>
        {`: ${text}`}
      </AppText>
      <VelmoraBrandLogo width={70} height={12.89} />
    </View>
  );
};

const styles = StyleSheet.create({ notice: { gap: 12 }, text: { lineHeight: 16 } });
