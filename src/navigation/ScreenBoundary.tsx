import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetOutletAndAddresses } from '@/features/outlets/actions/resetOutletAndAddresses';
import { splash } from '@/platform/splash';
import { useLabel } from '@/shell/label';
import { navigationRef, resetNavigationStack } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoOrders } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';

const BrokenScreen = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const canLeave = navigationRef.isReady() && navigationRef.canGoBack();
  // The first screen may break before it has taken the place of the splash screen.
  useEffect(() => splash.hide(), []);
  return (
    <ScreenFrame contentStyle={styles.screen}>
      <EmptyStateView
        icon={<NoOrders color={brandColor} />}
        title={label('screen_failed', 'This page did not come out right')}
        description={label('screen_failed_note', 'We have been told about it. Please try again.')}
      />
      <View style={styles.buttons}>
        <AppButton title={label('try_agian', 'Try again')} onPress={onTryAgain} />
        {canLeave && (
          <AppTouchable hitSlop={0} onPress={() => resetNavigationStack({ screenName: 'home' })} style={styles.home}>
            <AppText type="medium" size={16} color={brandColor}>
              {label('home_tab', 'Home')}
            </AppText>
          </AppTouchable>
        )}
      </View>
    </ScreenFrame>
  );
};

/**
 * Keeps an error on one screen from blanking the app. One that comes back at once is most likely due to what is stored
 * of outlet and addresses, and would come back at every start: these are then fetched anew.
 */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const onError = (failures: number, retry: () => void) => {
    if (failures !== 2) return;
    void dispatch(resetOutletAndAddresses());
    retry();
  };
  return (
    <ErrorBoundary place="screen" onError={onError} fallback={(retry) => <BrokenScreen onTryAgain={retry} />}>
      {children}
    </ErrorBoundary>
  );
};

const styles = StyleSheet.create({
  screen: { padding: 24, gap: 24 },
  buttons: { gap: 8 },
  home: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
