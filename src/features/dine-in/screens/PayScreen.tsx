import { BillPaymentPage } from '../components/bill/BillPaymentPage';

export const PayScreen = () => <BillPaymentPage isTab />;
