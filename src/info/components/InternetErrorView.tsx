import { type ReactNode, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { system } from '@/platform/system';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setTryAgainFlag } from '@/store/setters/application';
import { CrossSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { useOnChange } from '@/ui/useOnChange';
import { useAreSettingsMissing } from './useAreSettingsMissing';

const listenToRoutes = (listener: () => void) => navigationRef.addListener('state', listener);

const Bar = ({ message, children }: { message: string; children: ReactNode }) => (
  <Announcement message={message} role="status" aria-live="polite" style={styles.bar}>
    {children}
  </Announcement>
);

const TryAgainBar = ({ message }: { message: string }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const onPressTryAgain = () => dispatch(setTryAgainFlag(true));
  return (
    <Bar message={message}>
      <AppText size={12} color={appColors.cfff} style={styles.message}>
        {message}
      </AppText>
      <View style={styles.divider} />
      <AppTouchable isDimming hitSlop={16} onPress={onPressTryAgain} style={styles.tryAgain}>
        <AppText size={12} color={appColors.cfff} style={styles.link}>
          {label('try_agian', 'try_again')}
        </AppText>
      </AppTouchable>
    </Bar>
  );
};

const PoorInternetBar = ({ onPressClose }: { onPressClose: () => void }) => {
  const label = useLabel();
  const message = label('poor_internet', 'poor_internet available');
  return (
    <Bar message={message}>
      <AppText size={12} color={appColors.cfff} style={styles.alone}>
        {message}
      </AppText>
      <AppTouchable aria-label={label('close', 'Close')} hitSlop={10} onPress={onPressClose} style={styles.close}>
        <CrossSvg fill={appColors.c000} width={8} height={8} />
      </AppTouchable>
    </Bar>
  );
};

/** Appears below all screens except the cart while there is no internet or the restaurant's server doesn't answer. */
export const InternetErrorView = () => {
  const isConnected = useAppSelector((state) => state.applicationState.is_app_connected_to_internet);
  const isReachable = useAppSelector((state) => state.applicationState.isInternetReachable);
  const activeScreen = useAppSelector((state) => state.applicationState.currentActiveScreen);
  const isServerSilent = useAreSettingsMissing();
  const label = useLabel();
  const isOnCart = useSyncExternalStore(listenToRoutes, isOnCartRoute, isOnCartRoute);

  const [isClosed, setIsClosed] = useState(false);
  // A closed bar comes back as soon as the connection or the screen changes.
  useOnChange(`${isConnected} ${isReachable} ${activeScreen}`, () => setIsClosed(false));

  // The cart shows its own message.
  if (isOnCart) return null;
  if (isReachable && !isServerSilent) return null;
  if (!isConnected) return <TryAgainBar message={label('noInternet', 'no internet available')} />;
  if (isReachable) return <TryAgainBar message={label('server_silent', 'Can’t connect to the restaurant')} />;
  return isClosed ? null : <PoorInternetBar onPressClose={() => setIsClosed(true)} />;
};

const styles = StyleSheet.create({
  bar: {
    marginHorizontal: 30,
    marginTop: 10,
    marginBottom: system === 'ios' ? 30 : 10,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: appColors.c3a3a3a,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
  message: { flex: 2 },
  divider: { width: 1, height: 24, marginHorizontal: 12, backgroundColor: appColors.c898989 },
  tryAgain: { flex: 1, alignItems: 'center' },
  link: { textDecorationLine: 'underline', textAlign: 'center' },
  alone: { flex: 1, textAlign: 'center' },
  close: {
    position: 'absolute',
    top: -7,
    left: -7,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: appColors.c000,
    backgroundColor: appColors.cfff,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
