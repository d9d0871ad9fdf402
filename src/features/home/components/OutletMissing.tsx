import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { actionDispatcher } from '@/store/actionDispatcher';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectBrandColor, selectIsOnline } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { NoAddresses } from '@/ui/illustrations/illustrations';
import { loader } from '@/ui/loaders/loader';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { selectIsFindingOutlet } from '../selectors/selectIsFindingOutlet';

/** The list of all outlets may still be loading after the search for the nearest one has ended. */
const selectIsSearching = (state: RootState) =>
  selectIsFindingOutlet(state) || (selectIsOnline(state) && state.applicationState.isLoadingOutlets);

const loaderWidth = dimensions.fullWidth - 72;
const tileWidth = (loaderWidth - 16) / 3;

/** A skeleton of an outlet's name and three categories. */
const OutletLoader = loader(loaderWidth, 164, [
  { x: 0, y: 0, width: loaderWidth * 0.5, height: 18, radius: 6 },
  { x: 0, y: 28, width: loaderWidth * 0.3, height: 12, radius: 6 },
  ...[0, 1, 2].map((tile) => ({ x: tile * (tileWidth + 8), y: 62, width: tileWidth, height: 102, radius: 12 })),
]);

/** Lets the guest choose an outlet, even while the app is searching for the nearest one. */
export const OutletMissing = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isSearching = useAppSelector(selectIsSearching);
  const chooseOutlet = () => {
    // End the loading state now, because the list of outlets would otherwise only appear after the search.
    dispatch(actionDispatcher('FETCH_OUTLET_LIST_COMPLETE'));
    dispatch(toggleOutletCitySelectionModal({ isVisible: true }));
  };
  return (
    <View style={styles.card}>
      {isSearching ? (
        <>
          <AppText color={appColors.crgba062}>{label('finding_outlet', 'Finding your nearest outlet…')}</AppText>
          <OutletLoader />
        </>
      ) : (
        <>
          <NoAddresses color={brandColor} />
          <AppText size={16} type="engsemibold" color={appColors.crgba087} style={styles.centred}>
            {label('no_outlet_chosen', 'Where shall we cook for you?')}
          </AppText>
          <AppText color={appColors.crgba062} lineHeight={20} style={styles.centred}>
            {label('no_outlet_chosen_note', 'Choose an outlet to see its menu.')}
          </AppText>
        </>
      )}
      <AppButton title={label('choose_outlet', 'Choose an outlet')} onPress={chooseOutlet} style={styles.choose} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.06)',
  },
  centred: { textAlign: 'center' },
  choose: { width: loaderWidth, marginTop: 4 },
});
