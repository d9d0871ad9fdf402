import type { OrderingModeTab } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import { BillPaymentView } from '@/features/dine-in/components/BillPaymentView';
import { DineInScanner } from '@/features/dine-in/components/DineInScanner';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { TabSectionList } from './TabSectionList';

interface TabContentProps {
  data?: OrderingModeTab;
  tabViewHeight: number;
  tableDetail: ProvisionalTable | null;
}

export const TabContent = ({ data, tabViewHeight, tableDetail }: TabContentProps) => {
  if (tableDetail) return <TabSectionList />;
  if (data?.isStatic) return <BillPaymentView doNotshowsHeader />;
  if (isTableService(data?.restaurantOrderingMode)) return <DineInScanner tabViewHeight={tabViewHeight} />;
  return <TabSectionList />;
};
