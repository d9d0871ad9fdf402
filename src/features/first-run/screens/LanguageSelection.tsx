import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { fetchLanguageList } from '@/features/restaurant/actions/fetchLanguageList';
import { useLanguageChoice } from '@/features/restaurant/components/useLanguageChoice';
import { system } from '@/platform/system';
import { useLabel } from '@/shell/label';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectRestaurantName } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { useLogo } from '@/ui/layout/useLogo';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { askForNotifications } from '../actions/askForNotifications';
import { confirmLanguage } from '../actions/confirmLanguage';
import { LanguageChoice } from '../components/LanguageChoice';

/** The first screen that new guests see. */
export const LanguageSelection = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const { languages, selected, pick } = useLanguageChoice();
  const { logo, onError } = useLogo();
  const brandColor = useAppSelector(selectBrandColor);
  const restaurantName = useAppSelector(selectRestaurantName);
  const isConnected = useAppSelector((state) => state.applicationState.is_app_connected_to_internet);
  const [isContinuing, setIsContinuing] = useState(false);
  useLoadWhenOnline(async (isTryAgain) => {
    // The languages were loaded at launch, unless the phone was offline.
    if (isTryAgain || languages.length === 0) await dispatch(fetchLanguageList());
  });
  useEffect(() => {
    // On iOS, the next screen asks for the permission and explains what notifications are for.
    if (system === 'android') void dispatch(askForNotifications());
  }, [dispatch]);

  const hasChoice = languages.length > 1;

  const onPressContinueButton = async () => {
    setIsContinuing(true);
    const hasContinued = await dispatch(confirmLanguage(selected)).catch(() => false);
    setIsContinuing(false);
    if (!hasContinued) {
      const message = label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.');
      showAppAlert({ message });
    }
  };

  const welcome = (
    <View style={styles.welcome}>
      <AppText role="heading" size={16} type="black" uppercase color={appColors.crgba078}>
        {label('welcome', 'Welcome')}
      </AppText>
      <AppText size={16} lineHeight={22} color={appColors.crgba078}>
        {label(
          'ordering_note',
          'You can now order your favourite food from our restaurant for delivery, takeaway and dine-in.',
        )}
      </AppText>
      <AppButton
        title={label('continue', 'continue')}
        titleStyle={styles.capitals}
        disabled={!isConnected}
        isBusy={isContinuing}
        onPress={onPressContinueButton}
        style={styles.button}
      />
    </View>
  );

  return (
    <ScreenFrame isScrolling={false} contentStyle={styles.content} footer={welcome}>
      <View style={[styles.logoArea, !hasChoice && styles.logoAlone]}>
        {logo ? (
          <AppFastImage
            source={{ uri: logo }}
            contentFit="contain"
            accessibilityLabel={restaurantName}
            hideLoaderAndHideErrorView
            onError={onError}
            style={styles.logo}
          />
        ) : (
          <AppText size={32} type="black" color={brandColor}>
            {APP_DISPLAY_NAME}
          </AppText>
        )}
      </View>
      {hasChoice && (
        <View style={styles.choice}>
          <LanguageChoice languages={languages} selectedId={selected.language_id} onSelect={pick}>
            <AppText size={12} lineHeight={17} color={appColors.c7c7f8b} style={styles.note}>
              {label('change_language_note', 'You can change the language in the profile section of the app later.')}
            </AppText>
          </LanguageChoice>
        </View>
      )}
    </ScreenFrame>
  );
};

const margin = 30;
const sideMargin = dimensions.fullWidth * 0.08;

const styles = StyleSheet.create({
  content: { paddingTop: dimensions.fullHeight * 0.074 },
  logoArea: { minHeight: 70, marginHorizontal: sideMargin, alignItems: 'center', justifyContent: 'center' },
  logoAlone: { flex: 1 },
  logo: { height: 70, width: dimensions.fullWidth * 0.8 },
  // Lets the list shrink on small screens.
  choice: { flexShrink: 1, marginHorizontal: sideMargin, marginTop: 16, paddingBottom: 12 },
  note: { marginTop: 12 },
  welcome: {
    paddingVertical: 20,
    paddingHorizontal: margin,
    gap: 12,
    backgroundColor: appColors.cfff,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    // The shadow only falls upwards, because there may be space for a home indicator below the panel.
    boxShadow: '0 -10px 12px -4px rgba(0, 0, 0, 0.08)',
  },
  button: { width: dimensions.fullWidth - 2 * margin, marginTop: 8 },
  capitals: { textTransform: 'uppercase' },
});
