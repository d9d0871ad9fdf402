import { BillPaymentPage } from '../components/bill/BillPaymentPage';

export const BillPaymentScreen = () => <BillPaymentPage />;
