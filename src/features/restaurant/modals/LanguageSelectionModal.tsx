import { CommonActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { newestRun } from '@/api/newestRun';
import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { ArrowIcon } from '@/features/outlets/components/storeIcons';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { fetchNewLabels } from '../actions/fetchLanguageLabels';
import { fetchLanguageList } from '../actions/fetchLanguageList';
import { setAppLanguage } from '../actions/setAppLanguage';
import type { ChosenLanguage } from '../actions/updatePushLanguage';
import { LanguageRow } from '../components/LanguageRow';
import { useLanguageChoice } from '../components/useLanguageChoice';

const ROUTE_DELAY_MS = 500;

const openNextRoute = (route: string) => {
  trackIntroScreenNavigation({ screenName: 'languageScreen', isRegistrationComplete: false });
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(route));
};

interface LanguageCardProps {
  onClose: () => void;
  /** Called if the guest presses an empty area of the card. */
  onDismiss: () => void;
}

/** Only mounted while the card is shown, so that the current language is selected each time it opens. */
const LanguageCard = ({ onClose, onDismiss }: LanguageCardProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const userLatLong = useAppSelector(selectUserLatLong);
  const nextRoute = useAppSelector((state) => state.uiModalsState.nextScreenAfterLanguageSelection);
  const { languages, selected, pick } = useLanguageChoice();
  /** The language that the app is changing to. */
  const [changingTo, setChangingTo] = useState<ChosenLanguage>();
  const isChanging = changingTo?.language_id === selected.language_id;
  const [startChange] = useState(newestRun);

  const pickLanguage = (entry: ChosenLanguage) => {
    // A change that is still running must not close the card, because the guest has to confirm this language first.
    startChange.stop();
    pick(entry);
  };

  const confirm = async () => {
    const isLatestChange = startChange();
    setChangingTo(selected);
    await dispatch(setAppLanguage(selected));
    void dispatch(fetchNewLabels());
    void dispatch(fetchOutLet({ userLatLong }));
    // The guest may have confirmed another language in the meantime.
    setChangingTo((latest) => (latest === selected ? undefined : latest));
    if (!isLatestChange()) return;
    onClose();
    if (nextRoute) setTimeout(() => openNextRoute(nextRoute), ROUTE_DELAY_MS);
  };

  return (
    <>
      <AppTouchable aria-hidden tabIndex={-1} hitSlop={0} onPress={onDismiss} style={StyleSheet.absoluteFill} />
      <View role="radiogroup">
        {languages.map((entry) => (
          <LanguageRow
            key={entry.language_id}
            name={entry.language_label}
            isSelected={entry.language_id === selected.language_id}
            onPress={() => pickLanguage(entry)}
          />
        ))}
      </View>
      <AppTouchable isDimming aria-label={label('continue', 'continue')} isBusy={isChanging} onPress={confirm}>
        <SmoothView
          squircleParams={{ cornerRadius: 12, cornerSmoothing: 1, fillColor: brandColor }}
          style={styles.confirm}
        >
          <View>{isChanging ? <ActivityIndicator color={appColors.cfff} /> : <ArrowIcon />}</View>
        </SmoothView>
      </AppTouchable>
    </>
  );
};

export const LanguageSelectionModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mustChoose = useAppSelector((state) => Boolean(state.uiModalsState.nextScreenAfterLanguageSelection));
  useEffect(() => void dispatch(fetchLanguageList()), [dispatch]);

  return (
    <CentredModal
      isVisible={isVisible}
      onClose={onClose}
      label={label('select_language', 'Select a language')}
      isDismissable={!mustChoose}
      showMs={400}
      hideMs={400}
      style={styles.card}
    >
      <LanguageCard onClose={onClose} onDismiss={() => !mustChoose && onClose()} />
    </CentredModal>
  );
};

const cardWidth = dimensions.fullWidth * 0.8;
const sideMargin = dimensions.fullWidth * 0.04;

const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: cardWidth, borderRadius: 14 },
  confirm: {
    width: cardWidth - 2 * sideMargin,
    height: 45,
    marginHorizontal: sideMargin,
    marginVertical: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
