import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIntroCompleted } from '@/features/first-run/rules/isIntroCompleted';
import { UpdateNote } from '@/info/components/UpdateNote';
import { updates } from '@/platform/updates';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { downloadUpdate } from '../actions/downloadUpdate';
import { handleAppUpdate } from '../actions/handleAppUpdate';
import { isRestartUnsafe } from '../actions/isRestartUnsafe';
import { isUpdateSheetShown, progressText } from '../rules/updateRules';

/** Checks for an update on mount, so that returning guests get it right after the launch. */
const useCheckAtStart = () => {
  const dispatch = useAppDispatch();
  const isReturning = useAppSelector((state) => isIntroCompleted(state.applicationState.intro_tracking_data));
  const check = useEffectEvent(() => {
    if (isReturning) void dispatch(handleAppUpdate());
  });
  useEffect(() => {
    check();
  }, []);
};

const DownloadProgress = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const percent = useAppSelector((state) => state.applicationState.codePushDownloadProgress);
  const data = useAppSelector((state) => state.applicationState.codePushDownloadedData);
  const text = `${progressText(percent, data)} ${label('is_downloaded')}`.trim();

  return (
    <View style={styles.progress}>
      <AppText color={appColors.crgba062}>{text}</AppText>
      <View role="progressbar" aria-label={text} aria-valuenow={percent} aria-valuemax={100} style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%`, backgroundColor: brandColor }]} />
      </View>
    </View>
  );
};

/** Asks the guest to install a mandatory update. They can't close the sheet, which stays until the download ends. */
export const AppUpdate = ({ onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isShown = useAppSelector((state) => isUpdateSheetShown(state.uiModalsState));
  const isDownloading = useAppSelector((state) => state.applicationState.codePushDownloadProgress > 0);
  const [isStarted, setIsStarted] = useState(false);
  const isBusy = isStarted || isDownloading;
  const title = label('new_update_available', 'New Update Available!');
  useCheckAtStart();

  const onPressUpdate = async () => {
    setIsStarted(true);
    const isDownloaded = await dispatch(downloadUpdate('appCodePushUpdateModal:exception'));
    setIsStarted(false);
    onClose();
    // If a restart is unsafe now, the update takes effect at the next launch.
    if (isDownloaded && !isRestartUnsafe()) updates.install();
  };

  const button = (
    <View style={[styles.footer, isBusy && styles.busy]}>
      <AppButton
        title={label('update_now', 'update now')}
        titleStyle={styles.capitals}
        isBusy={isBusy}
        onPress={onPressUpdate}
      />
    </View>
  );
  return (
    <BottomSheet
      isVisible={isShown || isStarted}
      isDismissable={false}
      onClose={onClose}
      label={title}
      contentStyle={styles.content}
      footer={button}
    >
      <AppText role="heading" aria-level={2} type="bold" size={20} color={appColors.crgba087}>
        {title}
      </AppText>
      <DownloadProgress />
      <UpdateNote />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, paddingTop: 24, gap: 20 },
  footer: { paddingHorizontal: 15, paddingVertical: 20 },
  progress: { gap: 10 },
  track: {
    height: 12,
    justifyContent: 'center',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: appColors.ce6e6e6,
  },
  fill: { height: 10, borderRadius: 5 },
  busy: { opacity: 0.5 },
  capitals: { textTransform: 'uppercase' },
});
