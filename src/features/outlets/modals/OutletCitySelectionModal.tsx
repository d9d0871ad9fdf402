import { useEffect, useState } from 'react';
import { useLabel } from '@/shell/label';
import { useHasBeen } from '@/shell/useHasBeen';
import { useAppSelector } from '@/store/hooks';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { OutletCityPager } from '../components/OutletCityPager';
import { OutletLetLoader } from '../components/OutletLetLoader';
import { useLoadWholeOutletList } from '../components/useLoadWholeOutletList';

const ANIMATION_MS = 400;
/**
 * How long to wait after the animation before building the lists. On slow phones, the animation may still be running,
 * and building the lists would make it jerky.
 */
const SETTLING_MS = 400;

/** Only mounted while the sheet is open, so that its state is reset each time. */
const OutletLists = ({ onClose }: { onClose: () => void }) => {
  const isLoadingOutlets = useAppSelector((state) => state.applicationState.isLoadingOutlets);
  const [hasSettled, setHasSettled] = useState(false);
  const [isLocatingNearestOutlet, setIsLocatingNearestOutlet] = useState(false);
  useLoadWholeOutletList();
  // Keep showing the lists when they reload, because the guest may be searching in them.
  const isReady = useHasBeen(hasSettled && !isLoadingOutlets);

  useEffect(() => {
    const timer = setTimeout(() => setHasSettled(true), ANIMATION_MS + SETTLING_MS);
    return () => clearTimeout(timer);
  }, []);

  return isReady ? (
    <OutletCityPager {...{ onClose, isLocatingNearestOutlet, setIsLocatingNearestOutlet }} />
  ) : (
    <OutletLetLoader />
  );
};

/** Lists the outlets by city. The guest picks one for the app or for a table booking. */
export const OutletCitySelectionModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={label('choose_outlet', 'Choose an outlet')}
      height="90%"
      isScrolling={false}
      showMs={ANIMATION_MS}
      hideMs={ANIMATION_MS}
    >
      <OutletLists onClose={onClose} />
    </BottomSheet>
  );
};
