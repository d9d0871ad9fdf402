import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { splash } from '@/platform/splash';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { navigateToStore } from '../actions/navigateToStore';
import { UpdateNote } from '../components/UpdateNote';

const stayOpen = () => {};

const defaultNote = `We want to keep serving you better, please update our app version.
  new update contains several new features, bug fixes and performance
  improvement.`;

/** Replaces the whole app if the app store has a newer version, unless only the third number of the version differs. */
export const ForceUpdateScreen = () => {
  const label = useLabel();
  const isDownloading = useAppSelector((state) => state.applicationState.codePushDownloadProgress > 0);
  const title = label('new_update_available', 'New Update Available!');
  // If the app starts with this screen, no other one hides the splash screen.
  useEffect(() => splash.hide({ isFading: true }), []);

  return (
    <BottomSheet
      isVisible
      isDismissable={false}
      onClose={stayOpen}
      label={title}
      contentStyle={styles.content}
      footer={
        <View style={[styles.footer, isDownloading && styles.busy]}>
          <AppButton
            title={label('update_now', 'update now')}
            titleStyle={styles.capitals}
            isBusy={isDownloading}
            onPress={navigateToStore}
          />
        </View>
      }
    >
      <AppText role="heading" aria-level={2} type="bold" size={20} color={appColors.crgba087}>
        {title}
      </AppText>
      <UpdateNote defaultNote={defaultNote} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, paddingTop: 24, gap: 20 },
  footer: { paddingHorizontal: 15, paddingVertical: 20 },
  busy: { opacity: 0.5 },
  capitals: { textTransform: 'uppercase' },
});
