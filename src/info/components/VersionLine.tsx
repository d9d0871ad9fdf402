import { useRef } from 'react';
import { ANDROID_VERSION_NAME, CODEPUSH_APP_VERSION, IOS_VERSION } from '@/constants/buildSettings';
import { system } from '@/platform/system';
import { useAppDispatch } from '@/store/hooks';
import { setIsDeveloperModeEnabled } from '@/store/setters/application';
import { toggleAppDevelopmentSettings } from '@/store/setters/modals';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const tapsToDeveloperMode = 7;
const version = system === 'ios' ? IOS_VERSION : ANDROID_VERSION_NAME;

/** Shows the version of the app. Seven taps on it open the developer settings, which have no button of their own. */
export const VersionLine = () => {
  const dispatch = useAppDispatch();
  const taps = useRef(0);

  const onPressCodePushVersionNumber = () => {
    taps.current += 1;
    if (taps.current < tapsToDeveloperMode) return;
    taps.current = 0;
    dispatch(setIsDeveloperModeEnabled());
    dispatch(toggleAppDevelopmentSettings({ isVisible: true }));
  };

  return (
    <AppTouchable role="none" hitSlop={10} onPress={onPressCodePushVersionNumber}>
      <AppText size={9} color={appColors.crgba062}>
        {`App Version: ${version} || Code Version: ${CODEPUSH_APP_VERSION}`}
      </AppText>
    </AppTouchable>
  );
};
