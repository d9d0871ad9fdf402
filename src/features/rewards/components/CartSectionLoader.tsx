import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { BusyCover } from '@/ui/loaders/BusyCover';

/** Covers a section of the cart while the server is updating it. */
export const CartSectionLoader = () => <BusyCover color={useAppSelector(selectBrandColor)} />;
