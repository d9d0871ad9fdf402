import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { MenuLoader } from '@/ui/loaders/loaders';
import { TableBookingForm } from '../components/booking/TableBookingForm';
import { useBookingStatus } from '../components/booking/useBookingStatus';

export const DineInTableBookingScreen = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const { isBrieflyLoading } = useBookingStatus();
  return (
    <ScreenFrame header={<DrawerScreensHeader title={label('book_a_table')} onBack={goBack} />}>
      {isBrieflyLoading ? <MenuLoader /> : <TableBookingForm />}
    </ScreenFrame>
  );
};
