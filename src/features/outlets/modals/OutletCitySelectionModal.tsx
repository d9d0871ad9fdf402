import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOutletCount, selectOutletList } from '@/store/slices/applicationState';
import { selectUserLatLong } from '@/store/slices/locationState';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { fetchOutLetList } from '../actions/fetchOutLetList';
import { OutletCityPager } from '../components/OutletCityPager';
import { OutletLetLoader } from '../components/OutletLetLoader';

const MOVING_MS = 400;
/** The lists are built once the sheet stands still: it would jerk on slow phones. */
const SETTLING_MS = 400;

/** Lives as long as the sheet is open: each opening starts afresh. */
const OutletLists = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const outletList = useAppSelector(selectOutletList);
  const outletCount = useAppSelector(selectOutletCount);
  const userLatLong = useAppSelector(selectUserLatLong);
  const isLoadingOutlets = useAppSelector((state) => state.applicationState.isLoadingOutlets);
  const [isReady, setIsReady] = useState(false);
  const [isLocatingNearestOutlet, setIsLocatingNearestOutlet] = useState(false);
  const isCompleted = useRef(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), MOVING_MS + SETTLING_MS);
    return () => clearTimeout(timer);
  }, []);

  /** A search for the nearest outlet, as at the start, has left that one alone in the list. */
  const completeList = useEffectEvent(() => {
    if (isCompleted.current) return;
    isCompleted.current = true;
    if (outletList.length === 1 && outletCount > 1) void dispatch(fetchOutLetList({ userLatLong }));
  });
  const isSettled = isReady && !isLoadingOutlets;
  useEffect(() => {
    if (isSettled) completeList();
  }, [isSettled]);

  return isSettled ? (
    <OutletCityPager {...{ onClose, isLocatingNearestOutlet, setIsLocatingNearestOutlet }} />
  ) : (
    <OutletLetLoader />
  );
};

/** The restaurant's outlets by city, to pick the app's own or that of a table booking. */
export const OutletCitySelectionModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={label('choose_outlet', 'Choose an outlet')}
      height="90%"
      isScrolling={false}
      showMs={MOVING_MS}
      hideMs={MOVING_MS}
    >
      <OutletLists onClose={onClose} />
    </BottomSheet>
  );
};
