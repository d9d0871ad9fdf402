import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { notificationListeners as listenForMessages } from '@/engage/actions/push';
import { appLinks } from '@/platform/appLinks';
import { useLabel } from '@/shell/label';
import type { RouteParams } from '@/shell/routes';
import { useAppDispatch } from '@/store/hooks';
import { LogoImage } from '@/ui/layout/LogoImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { continueAfterNotifications } from '../actions/continueAfterNotifications';
import { NotificationDialog } from '../components/NotificationDialog';
import { useNotificationStep } from '../components/useNotificationStep';

/** Points from the text up to the phone's permission dialog. */
const Arrow = () => (
  <View style={styles.arrow}>
    <Svg width={36} height={36} viewBox="0 0 36 36" aria-hidden>
      <Path
        d="M6 33C17 31 25 22 25 5M17 12l8-8 7 9"
        fill="none"
        stroke={appColors.crgba078}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  </View>
);

/** Explains what notifications are for. Later launches also start here while notifications are off. */
export const NotificationAlert = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ios-notification-permission'>>();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const onContinue = () => dispatch(continueAfterNotifications(params?.location_permission_status));
  const shown = useNotificationStep(onContinue);

  const openSettings = async () => {
    await appLinks.openSettings().catch(() => undefined);
    void listenForMessages();
    onContinue();
  };

  return (
    <ScreenFrame isScrolling={false} contentStyle={styles.screen}>
      <View style={styles.logo}>
        <LogoImage />
      </View>
      <View style={styles.content}>
        <Arrow />
        <AppText role="heading" size={16} type="black" uppercase color={appColors.crgba078}>
          {label('get_exclusive_offer_update', 'GET EXCLUSIVE OFFER UPDATES')}
        </AppText>
        <AppText size={16} lineHeight={22} color={appColors.crgba078} style={styles.note}>
          {label(
            'notification_permission_note',
            'Allow us to send you notifications which keep you updated about our latest offers and communications.',
          )}
        </AppText>
        {shown === 'continue button' && (
          <AppButton title={label('continue', 'continue')} onPress={onContinue} style={styles.button} />
        )}
        {shown === 'dialog' && <NotificationDialog onPressCancel={onContinue} onPressOk={openSettings} />}
      </View>
    </ScreenFrame>
  );
};

const { fullHeight, fullWidth } = dimensions;
const margin = fullHeight * 0.038;
const sidePadding = fullWidth * 0.08;
const topSpace = fullHeight * 0.074;

const styles = StyleSheet.create({
  screen: { paddingTop: topSpace },
  logo: { alignItems: 'center' },
  content: {
    flex: 1,
    justifyContent: 'flex-end',
    marginTop: -topSpace,
    paddingHorizontal: sidePadding,
    paddingVertical: margin,
  },
  arrow: { alignSelf: 'flex-end', marginRight: fullWidth * 0.197 - sidePadding, marginBottom: fullHeight * 0.087 },
  note: { marginTop: 15 },
  button: { marginTop: 20 },
});
