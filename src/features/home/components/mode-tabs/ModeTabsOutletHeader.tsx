import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsSelectOutletFromAddressSelectionModal, toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectOutletCount, selectSelectedOutlet } from '@/store/slices/applicationState';
import { OutletView } from '@/ui/layout/OutletView';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** Shows the outlet above its ordering modes. Hidden if the restaurant has only one outlet. */
export const ModeTabsOutletHeader = () => {
  const dispatch = useAppDispatch();
  const outlet = useAppSelector(selectSelectedOutlet);
  const outletCount = useAppSelector(selectOutletCount);
  const isFinding = useAppSelector((state) => state.applicationState.isLoadingNearestOutLet);
  if (outletCount <= 1) return null;

  const chooseOutlet = () => {
    dispatch(setIsSelectOutletFromAddressSelectionModal(false));
    dispatch(toggleOutletCitySelectionModal({ isVisible: true, isShowOutletSelectionView: true }));
  };
  return (
    <View style={styles.row}>
      {isFinding ? (
        <View style={styles.placeholder} />
      ) : (
        <OutletView
          outletNameValue={outlet?.name}
          outletCity={outlet?.outlet_address?.city ?? ''}
          onPressStore={chooseOutlet}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 15, paddingBottom: 18 },
  placeholder: { width: dimensions.fullWidth / 2, height: 29, borderRadius: 10, backgroundColor: appColors.cebebeb },
});
