import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { BusyCover } from '@/ui/loaders/BusyCover';

/** Covers the block of the cart that the server is changing. */
export const CartSectionLoader = () => <BusyCover color={useAppSelector(selectBrandColor)} />;
