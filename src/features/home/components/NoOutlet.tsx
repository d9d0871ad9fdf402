import { StyleSheet, View } from 'react-native';
import { endOutletSearch } from '@/features/outlets/actions/outletRuns';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectBrandColor, selectIsOnline } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { NoAddresses } from '@/ui/illustrations/illustrations';
import { ContentLoader, Rect } from '@/ui/loaders/ContentLoader';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions, loaderColor } from '@/ui/tokens/dimensions';

/** Without a connection nothing is on its way. */
const selectIsFindingOutlet = (state: RootState) =>
  selectIsOnline(state) && (state.applicationState.isLoadingNearestOutLet || state.applicationState.isLoadingOutlets);

const loaderWidth = dimensions.fullWidth - 72;
const tileWidth = (loaderWidth - 16) / 3;

/** The name of an outlet and its three tiles, on their way. */
const OutletLoader = () => (
  <ContentLoader
    width={loaderWidth}
    height={164}
    speed={1}
    backgroundColor={loaderColor.primaryColor}
    foregroundColor={loaderColor.secondaryColor}
    aria-hidden
  >
    <Rect x={0} y={0} width={loaderWidth * 0.5} height={18} rx={6} />
    <Rect x={0} y={28} width={loaderWidth * 0.3} height={12} rx={6} />
    {[0, 1, 2].map((tile) => (
      <Rect key={tile} x={tile * (tileWidth + 8)} y={62} width={tileWidth} height={102} rx={12} />
    ))}
  </ContentLoader>
);

/** Whatever happens to the search for the nearest outlet, the guest can choose one. */
export const NoOutlet = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isFinding = useAppSelector(selectIsFindingOutlet);
  const chooseOutlet = () => {
    // The list of all outlets waits for a search that is under way.
    dispatch(endOutletSearch());
    dispatch(toggleOutletCitySelectionModal({ isVisible: true }));
  };
  return (
    <View style={styles.card}>
      {isFinding ? (
        <>
          <AppText color={appColors.crgba062}>{label('finding_outlet', 'Finding your nearest outlet …')}</AppText>
          <OutletLoader />
        </>
      ) : (
        <>
          <NoAddresses color={brandColor} />
          <AppText size={16} type="engsemibold" color={appColors.crgba087} style={styles.centred}>
            {label('no_outlet_chosen', 'Where shall we cook for you?')}
          </AppText>
          <AppText color={appColors.crgba062} lineHeight={20} style={styles.centred}>
            {label('no_outlet_chosen_note', 'Choose an outlet to see what it has for you.')}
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
