import { useState } from 'react';
import type { OutletOffer } from '@/constants/records/offer';
import { TermsConditionModal } from '../TermsConditionModal';

/**
 * Returns a function that opens the terms of a voucher, and the sheet that shows them. The sheet closes if `vouchers`
 * changes and no longer has an entry at that voucher's position.
 */
export const useVoucherTerms = (vouchers: OutletOffer[]) => {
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
  return { openTerms, sheet };
};
