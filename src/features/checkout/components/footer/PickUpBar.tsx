import { PICK_UP_MODE } from '@/constants/appConstants';
import { outletAddressLine } from '@/features/outlets/rules/outletTexts';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsSelectOutletFromAddressSelectionModal, toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectModeKeyToOrderIn, selectOutletCount, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { BagIcon } from '@/ui/icons/billIcons';
import { capitalizeName } from '@/ui/text/textCase';
import { ChangeButton } from './ChangeButton';
import { PlaceBar } from './PlaceBar';

const chooseOutlet = (): AppThunk => (dispatch) => {
  dispatch(setIsSelectOutletFromAddressSelectionModal(true));
  dispatch(toggleOutletCitySelectionModal({ isShowOutletSelectionView: true, isVisible: true, isUpdateCart: true }));
};

export const PickUpBar = () => {
  const dispatch = useAppDispatch();
  const mode = useAppSelector(selectModeKeyToOrderIn);
  const outlet = useAppSelector(selectSelectedOutlet);
  const outletCount = useAppSelector(selectOutletCount);
  const color = useAppSelector((state) => state.applicationState.pickUpTabColor);
  if (mode !== PICK_UP_MODE || !outlet) return null;

  return (
    <PlaceBar
      height={64}
      color={color}
      icon={<BagIcon />}
      title={capitalizeName(outlet.name)}
      note={capitalizeName(outletAddressLine(outlet))}
    >
      {outletCount > 1 && <ChangeButton onPressChange={() => dispatch(chooseOutlet())} />}
    </PlaceBar>
  );
};
