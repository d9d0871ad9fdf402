import { isTableService } from '@/features/outlets/rules/isTableService';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { toggleQrCodeScannerModal } from '@/store/setters/modals';
import { selectModeToOrderIn, selectTableDetail } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { TableIcon } from '@/ui/icons/billIcons';
import { FooterButton } from '@/ui/shapes/FooterButton';
import { ChangeButton } from './ChangeButton';
import { PlaceBar } from './PlaceBar';

/** Keeps the current table until the server has accepted the new one. */
const onPressSelectTable = (): AppThunk => (dispatch, getState) => {
  dispatch(setPreviouslyScannedTable({ data: selectTableDetail(getState()) }));
  dispatch(toggleQrCodeScannerModal({ isVisible: true }));
};

const useTable = () => {
  const kind = useAppSelector((state) => selectModeToOrderIn(state)?.restaurantOrderingMode);
  const table = useAppSelector(selectTableDetail);
  return { isTableMode: isTableService(kind), table: table?.id ? table : undefined };
};

export const SelectTableButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const color = useAppSelector((state) => state.applicationState.pickupSelectorColor);
  const { isTableMode, table } = useTable();
  if (!isTableMode || table) return null;
  return (
    <FooterButton
      title={label('select_table_number', 'Select table')}
      size={18}
      color={color}
      left={<TableIcon />}
      onPress={() => dispatch(onPressSelectTable())}
    />
  );
};

export const TableNumberBar = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const color = useAppSelector((state) => state.applicationState.pickupSelectorColor);
  const { isTableMode, table } = useTable();
  if (!isTableMode || !table) return null;
  const title = `${label('table_number', 'Table number')}: ${table.internal_name ?? ''}`.toUpperCase();
  return (
    <PlaceBar height={40} color={color} icon={<TableIcon />} title={title}>
      <ChangeButton textColor={color} onPressChange={() => dispatch(onPressSelectTable())} />
    </PlaceBar>
  );
};
