import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { RouteParams } from '@/shell/routes';
import { useGoBack } from '@/shell/useGoBack';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { TextWithEmail } from '../components/TextWithEmail';

/** Links and push messages can open this screen with parameters that aren't strings. */
const textOr = (fallback: string, text: unknown) => (typeof text === 'string' && text ? text : fallback);

export const HelpContentScreen = () => {
  const goBack = useGoBack();
  const { params } = useRoute<RouteProp<RouteParams, 'help-content-screen'>>();

  return (
    <ScreenFrame header={<DrawerScreensHeader title={textOr('Help', params?.header)} onBack={goBack} />}>
      <TextWithEmail size={16} type="regular" color={appColors.crgba087} lineHeight={24} style={styles.text}>
        {textOr('Help', params?.content)}
      </TextWithEmail>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ text: { lineHeight: 24, margin: 20 } });
