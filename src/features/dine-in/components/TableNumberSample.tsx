import { useEffect } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { toggleDineInTableSelectionModal } from '@/store/setters/modals';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';

/** Opens the sheet for a table's number, which no guest gets to yet. */
export const TableNumberSample = () => {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(toggleDineInTableSelectionModal(true)), [dispatch]);
  return <ScreenFrame>{null}</ScreenFrame>;
};
