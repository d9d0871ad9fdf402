import { StyleSheet, View } from 'react-native';
import { BillPaymentView } from '@/features/dine-in/components/BillPaymentView';
import { DineInScanner } from '@/features/dine-in/components/DineInScanner';
import { HomeScreenServiceClosed } from '@/features/outlets/components/HomeScreenServiceClosed';
import { OrderingModeInfoView } from '@/features/outlets/components/OrderingModeInfoView';
import { useAppSelector } from '@/store/hooks';
import {
  selectHasModes,
  selectMenu,
  selectSelectedOrderingMode,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { ContentBlur } from '@/ui/layout/ContentBlur';
import { CategoryLoader } from '@/ui/loaders/loaders';
import { selectMustScanTable } from '../selectors/selectMustScanTable';
import { ComingSoonView } from './ComingSoonView';
import { HomeScreenTabContent } from './HomeScreenTabContent';
import { MenuMissing } from './MenuMissing';
import { type ClosedFlags, hasAnythingOff } from './useClosedFlags';

interface HomeModeContentProps {
  isLoading: boolean;
  /** The height of the outlet's name and the ordering modes above. The table scanner leaves space for them. */
  tabViewHeight: number;
  closedFlags: ClosedFlags;
}

const Body = ({ tabViewHeight }: { tabViewHeight: number }) => {
  const hasTable = useAppSelector((state) => Boolean(selectTableDetail(state)));
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const mustScanTable = useAppSelector(selectMustScanTable);
  const mode = useAppSelector(selectSelectedOrderingMode);
  if (!hasTable && mode?.isStatic) return <BillPaymentView doNotshowsHeader />;
  if (mustScanTable) return <DineInScanner tabViewHeight={tabViewHeight} />;
  return hasMenu ? <HomeScreenTabContent /> : <MenuMissing />;
};

/** Keeps presses, the Tab key and screen readers from reaching the dishes while nothing can be ordered. */
const outOfReach = { inert: true, 'aria-hidden': true, style: { pointerEvents: 'none' } } as const;

/** Everything below the ordering modes. */
export const HomeModeContent = ({ isLoading, tabViewHeight, closedFlags }: HomeModeContentProps) => {
  const mode = useAppSelector(selectSelectedOrderingMode);
  const hasModes = useAppSelector(selectHasModes);
  if (isLoading) return <CategoryLoader />;
  if (!hasModes) return <ComingSoonView />;

  const isAnythingOff = hasAnythingOff(closedFlags);
  return (
    <View>
      {isAnythingOff ? (
        <HomeScreenServiceClosed {...closedFlags} />
      ) : (
        !mode?.isStatic && <OrderingModeInfoView style={styles.info} />
      )}
      <View {...(isAnythingOff && outOfReach)}>
        <Body tabViewHeight={tabViewHeight} />
      </View>
      {(closedFlags.checkIsOutletClosed || closedFlags.isSelectedDeliveryConfigIsOff) && <ContentBlur />}
    </View>
  );
};

// Separates the mode's description from the ordering modes above, whose background may have a banner's colour.
const styles = StyleSheet.create({ info: { marginTop: 12 } });
