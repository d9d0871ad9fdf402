import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';

interface CartAlert {
  message: string;
  onPressOk: () => void;
}

export const showCartAlert = ({ message, onPressOk }: CartAlert) =>
  showAppAlert({ title: label('cart_error', 'cart'), message, onPressOk });
