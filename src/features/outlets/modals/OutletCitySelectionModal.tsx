import { useEffect, useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { OutletCityPager } from '../components/OutletCityPager';
import { OutletLetLoader } from '../components/OutletLetLoader';
import { useWholeOutletList } from '../components/useWholeOutletList';

const MOVING_MS = 400;
/** The lists are built once the sheet stands still: it would jerk on slow phones. */
const SETTLING_MS = 400;

/** Lives as long as the sheet is open: each opening starts afresh. */
const OutletLists = ({ onClose }: { onClose: () => void }) => {
  const isLoadingOutlets = useAppSelector((state) => state.applicationState.isLoadingOutlets);
  const [isStill, setIsStill] = useState(false);
  const [isReady, setIsReady] = useState(false);
  const [isLocatingNearestOutlet, setIsLocatingNearestOutlet] = useState(false);
  useWholeOutletList();
  // From then on the lists stay, whoever fetches them anew: the guest may be searching in them.
  if (isStill && !isLoadingOutlets && !isReady) setIsReady(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsStill(true), MOVING_MS + SETTLING_MS);
    return () => clearTimeout(timer);
  }, []);

  return isReady ? (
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
