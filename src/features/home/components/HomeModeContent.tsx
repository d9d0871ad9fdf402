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
import { selectIsTableWanted } from '../selectors/selectIsTableWanted';
import { ComingSoonView } from './ComingSoonView';
import { HomeScreenTabContent } from './HomeScreenTabContent';
import { MenuMissing } from './MenuMissing';
import { hasAnythingOff, type OffFlags } from './useOffFlags';

interface HomeModeContentProps {
  isLoading: boolean;
  /** What stands above: a camera takes the rest of the screen. */
  tabViewHeight: number;
  off: OffFlags;
}

const Body = ({ tabViewHeight }: { tabViewHeight: number }) => {
  const hasTable = useAppSelector((state) => Boolean(selectTableDetail(state)));
  const hasMenu = useAppSelector((state) => Boolean(selectMenu(state)));
  const isTableWanted = useAppSelector(selectIsTableWanted);
  const mode = useAppSelector(selectSelectedOrderingMode);
  if (!hasTable && mode?.isStatic) return <BillPaymentView />;
  if (isTableWanted) return <DineInScanner tabViewHeight={tabViewHeight} />;
  return hasMenu ? <HomeScreenTabContent /> : <MenuMissing />;
};

/** Where nothing can be ordered, neither fingers nor screen readers nor the Tab key get to the dishes. */
const outOfReach = { inert: true, 'aria-hidden': true, style: { pointerEvents: 'none' } } as const;

/** All that lies below the ordering modes. */
export const HomeModeContent = ({ isLoading, tabViewHeight, off }: HomeModeContentProps) => {
  const mode = useAppSelector(selectSelectedOrderingMode);
  const hasModes = useAppSelector(selectHasModes);
  if (isLoading) return <CategoryLoader />;
  if (!hasModes) return <ComingSoonView />;

  const isAnythingOff = hasAnythingOff(off);
  return (
    <View>
      {isAnythingOff ? (
        <HomeScreenServiceClosed {...off} />
      ) : (
        !mode?.isStatic && <OrderingModeInfoView style={styles.info} />
      )}
      <View {...(isAnythingOff && outOfReach)}>
        <Body tabViewHeight={tabViewHeight} />
      </View>
      {(off.checkIsOutletClosed || off.isSelectedDeliveryConfigIsOff) && <ContentBlur />}
    </View>
  );
};

// Off the modes, whose ground may have the colour of a banner.
const styles = StyleSheet.create({ info: { marginTop: 12 } });
