import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { TermsConditionModal } from '../TermsConditionModal';

/** Opens the terms of a voucher by its place in the list. A list that has been replaced since may have none there. */
export const useVoucherTerms = () => {
  const vouchers = useAppSelector((state) => state.offerState.vouchers);
  const [place, setPlace] = useState<number>();
  const [isOpen, setIsOpen] = useState(false);
  const voucher = place === undefined ? undefined : vouchers[place];
  const openTerms = (index: number) => {
    setPlace(index);
    setIsOpen(true);
  };
  const sheet = (
    <TermsConditionModal modalVisible={isOpen && Boolean(voucher)} setModalVisible={setIsOpen} item={voucher} />
  );
  return { vouchers, openTerms, sheet };
};
