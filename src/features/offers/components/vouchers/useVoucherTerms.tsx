import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { TermsConditionModal } from '../TermsConditionModal';

/**
 * Returns the vouchers, a function that opens the terms of one of them, and the sheet for these terms. The sheet closes
 * if the list is replaced by one that is too short.
 */
export const useVoucherTerms = () => {
  const vouchers = useAppSelector((state) => state.offerState.vouchers);
  // Kept after closing, because the sheet still shows the voucher while it slides out.
  const [openIndex, setOpenIndex] = useState<number>();
  const [isOpen, setIsOpen] = useState(false);
  const voucher = openIndex === undefined ? undefined : vouchers[openIndex];
  const openTerms = (index: number) => {
    setOpenIndex(index);
    setIsOpen(true);
  };
  const sheet = (
    <TermsConditionModal modalVisible={isOpen && Boolean(voucher)} setModalVisible={setIsOpen} item={voucher} />
  );
  return { vouchers, openTerms, sheet };
};
