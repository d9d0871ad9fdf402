import { useEffect } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { toggleDineInTableSelectionModal } from '@/store/setters/modals';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';

/** Shows `DineInTableNumberModal` during development, because no screen opens it yet. */
export const TableNumberSample = () => {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(toggleDineInTableSelectionModal(true)), [dispatch]);
  return <ScreenFrame>{null}</ScreenFrame>;
};
