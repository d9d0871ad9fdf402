import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PASS_CODE, TESTING_API_HOST } from '@/constants/buildSettings';
import { crashes } from '@/platform/crashes';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsDeveloperModeEnabled } from '@/store/setters/application';
import { selectIsDeveloperMode } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { Toggle } from '@/ui/forms/Toggle';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { useOnChange } from '@/ui/useOnChange';
import { setAppDevelopmentModeSettings } from '../actions/setAppDevelopmentModeSettings';
import { ModalTitleHeader, sheetMargin } from '../components/ModalTitleHeader';

const isTestingServer = (baseUrl: string) => TESTING_API_HOST !== '' && baseUrl.includes(TESTING_API_HOST);

/** Connects the app to another server and restaurant. While the app uses the testing server, this sheet stays open. */
export const DeveloperModeModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isDeveloperMode = useAppSelector(selectIsDeveloperMode);
  const baseUrl = useAppSelector((state) => state.applicationState.baseUrl);
  const restaurantId = useAppSelector((state) => String(state.applicationState.restaurantId ?? ''));
  const isShown = isVisible || isTestingServer(baseUrl);

  const [url, setUrl] = useState(baseUrl);
  const [id, setId] = useState(restaurantId);
  const [passcode, setPasscode] = useState('');
  const [isApplying, setIsApplying] = useState(false);
  useOnChange(isVisible, () => {
    setUrl(baseUrl);
    setId(restaurantId);
    setIsApplying(false);
  });

  useEffect(() => {
    if (!isShown) return;
    crashes.excludeScreen(true);
    return () => crashes.excludeScreen(false);
  }, [isShown]);

  const apply = async () => {
    await dispatch(setAppDevelopmentModeSettings({ baseUrl: url, restaurantId: id }));
    setIsApplying(false);
  };

  const onPressDone = () => {
    if (passcode !== PASS_CODE) {
      showAppAlert({ title: label('please_enter_valid_pass_code', 'please_enter_valid_pass_code') });
    } else if (url === baseUrl && id === restaurantId) {
      onClose();
    } else {
      setIsApplying(true);
      showAppAlert({
        title: label('apply_changes', 'Are you sure, you want to apply changes ?'),
        noOfButtons: 2,
        onPressOk: apply,
        onPressCancel: () => setIsApplying(false),
      });
    }
  };

  const title = label('settings', 'Development Mode settings');
  const field = { autoCapitalize: 'none', autoCorrect: false } as const;
  return (
    <BottomSheet
      isVisible={isShown}
      onClose={onClose}
      label={title}
      height="70%"
      showMs={400}
      hideMs={400}
      header={<ModalTitleHeader title={title} onClose={onClose} />}
    >
      <View style={styles.content}>
        <Toggle
          label="Developer Mode"
          isChecked={isDeveloperMode}
          onChange={() => dispatch(setIsDeveloperModeEnabled())}
        />
        <TextField {...field} label={label('rest_id', 'Restaurant id')} value={id} onChangeText={setId} />
        <TextField {...field} label={label('url', 'Base url')} keyboardType="url" value={url} onChangeText={setUrl} />
        <TextField
          {...field}
          label={label('passcode', 'Passcode')}
          secureTextEntry
          autoComplete="off"
          value={passcode}
          onChangeText={setPasscode}
        />
        <AppText size={12} color={appColors.crgba062}>
          ex: https://staging.velmora.example/api/
        </AppText>
        <AppButton
          title={label('done', 'Done')}
          titleStyle={styles.capitals}
          disabled={!url || !id || !passcode}
          isBusy={isApplying}
          onPress={onPressDone}
        />
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: sheetMargin, paddingTop: 8, paddingBottom: 24, gap: 16 },
  capitals: { textTransform: 'uppercase' },
});
