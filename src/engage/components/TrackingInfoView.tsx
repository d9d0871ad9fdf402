import type { FC, ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectHasSettings } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { OverlayFrame } from '@/ui/layout/OverlayFrame';
import { useOverlay } from '@/ui/layout/useOverlay';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { firstCharacterSmallOtherCapital, setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { requestAdvertingTracking } from '../actions/requestAdvertingTracking';
import { HeartIcon, MegaphoneIcon, PhoneIcon, StoreIcon } from './trackingIcons';

const stayOpen = () => {};
const Spinner = () => <ActivityIndicator size="large" color={appColors.c000} style={StyleSheet.absoluteFill} />;

const Emblem = () => {
  const logo = useAppSelector(selectAppFooterLogo);
  const hasSettings = useAppSelector(selectHasSettings);
  // Until the settings arrive, show the spinner, because there may be a logo.
  const mayHaveLogo = Boolean(logo) || !hasSettings;
  return (
    <View style={styles.emblem}>
      <PhoneIcon />
      <View style={styles.rule} />
      {mayHaveLogo ? (
        <AppFastImage
          source={{ uri: logo }}
          contentFit="contain"
          showBackgroundColor
          loader={Spinner}
          style={styles.logo}
        />
      ) : (
        <StoreIcon />
      )}
      <View style={styles.rule} />
      <HeartIcon />
    </View>
  );
};

const Reason = ({ icon: Icon, children }: { icon: FC; children: ReactNode }) => (
  <View style={styles.reason}>
    <Icon />
    <AppText titleCase style={styles.reasonText}>
      {children}
    </AppText>
  </View>
);

const Card = () => {
  const label = useLabel();
  const progress = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const title = `${setFirstCharacterCapital(label('you_are_on', "You're on"))} ${firstCharacterSmallOtherCapital(label('ios', 'ios'))}`;

  return (
    <OverlayFrame isVisible isDismissable={false} onClose={stayOpen} label={title} progress={progress}>
      <View style={styles.place}>
        <Animated.View style={[styles.card, fading]}>
          <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            <Emblem />
            <AppText role="heading" aria-level={2} size={28} type="bold" style={styles.title}>
              {title}
            </AppText>
            <AppText titleCase style={styles.text}>
              {label(
                'tracking_permission_note',
                'this version of IOS require us to ask for permission to track some date from this device to improve your ads. ',
              )}
            </AppText>
            <AppText titleCase style={[styles.text, styles.usage]}>
              {label(
                'tracking_usage_info',
                'we use information about your activity received from other apps and website to:',
              )}
            </AppText>
            <Reason icon={MegaphoneIcon}>{label('show_you_ads', 'show you ads that are more personalised')}</Reason>
            <Reason icon={StoreIcon}>
              {label('support_businesses', 'support businesses that rely on ads to reach their customers')}
            </Reason>
          </ScrollView>
          <View style={styles.footer}>
            <AppButton
              title={label('allowTracking', 'Continue')}
              titleStyle={styles.capitals}
              style={styles.button}
              onPress={requestAdvertingTracking}
            />
          </View>
        </Animated.View>
      </View>
    </OverlayFrame>
  );
};

/** Explains tracking before the system asks for permission. Can only be closed with its button. */
export const TrackingInfoView = () => {
  const isAnswered = useAppSelector((state) => state.applicationState.isRequestedTracking);
  useOverlay(!isAnswered, <Card />, { staysOnTop: true });
  return null;
};

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: 30,
    pointerEvents: 'box-none',
  },
  card: { maxHeight: '70%', borderRadius: 12, overflow: 'hidden', backgroundColor: appColors.cf2f2f2 },
  content: { alignItems: 'center', paddingHorizontal: 30, paddingVertical: 50 },
  emblem: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rule: { width: 20, height: 1, backgroundColor: appColors.cAAAAAA },
  logo: { width: 70, height: 70 },
  title: { marginTop: 40, marginBottom: 25, textAlign: 'center' },
  text: { textAlign: 'center', lineHeight: 17 },
  usage: { marginTop: 20 },
  reason: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 15, marginTop: 20 },
  reasonText: { flex: 1, lineHeight: 17 },
  footer: {
    alignItems: 'center',
    paddingVertical: 15,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: appColors.cd8d8d8,
    backgroundColor: appColors.cfff,
  },
  button: { width: dimensions.fullWidth - 90 },
  capitals: { textTransform: 'uppercase' },
});
