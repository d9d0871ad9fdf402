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
  // If the very first screen fails, the splash screen is still there.
  useEffect(() => splash.hide(), []);
  return (
    <ScreenFrame contentStyle={styles.screen}>
      <EmptyStateView
        icon={<NoOrders color={brandColor} />}
        title={label('screen_failed', 'This page could not be shown')}
        description={label('screen_failed_note', 'The problem has been reported. Please try again.')}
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
 * Keeps an error on one screen from blanking the whole app. If the error returns right after a retry, the stored outlet
 * or addresses are the most likely cause. They are then loaded again, or the error would return at every launch.
 */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const onError = (failures: number, retry: () => void) => {
    const hasFirstRetryFailed = failures === 2;
    if (hasFirstRetryFailed) {
      void dispatch(resetOutletAndAddresses());
      retry();
    }
  };
  return (
    <ErrorBoundary tag="screen" onError={onError} fallback={(retry) => <BrokenScreen onTryAgain={retry} />}>
      {children}
    </ErrorBoundary>
  );
};

const styles = StyleSheet.create({
  screen: { padding: 24, gap: 24 },
  buttons: { gap: 8 },
  home: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
