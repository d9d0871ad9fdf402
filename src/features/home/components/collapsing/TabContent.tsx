import { FINE_DINE, QSR } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import { BillPaymentView } from '@/features/dine-in/components/BillPaymentView';
import { DineInScanner } from '@/features/dine-in/components/DineInScanner';
import { TabSectionList } from './TabSectionList';

interface TabContentProps {
  data?: OrderingModeTab;
  tabViewHeight: number;
  tableDetail: ProvisionalTable | null;
}

export const TabContent = ({ data, tabViewHeight, tableDetail }: TabContentProps) => {
  if (!tableDetail && data?.isStatic) return <BillPaymentView />;
  const isAtTable = data?.restaurantOrderingMode === FINE_DINE || data?.restaurantOrderingMode === QSR;
  return isAtTable && !tableDetail ? <DineInScanner tabViewHeight={tabViewHeight} /> : <TabSectionList />;
};
