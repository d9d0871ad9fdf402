import type { FC } from 'react';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import type { OptionRow } from '../rules/optionList';
import { AddNewCard } from './AddNewCard';
import { CashOnDeliveryOption } from './CashOnDeliveryOption';
import { HDFCPayment } from './HDFCPayment';
import type { OptionRowProps } from './MethodRow';
import { NetBankingOption } from './NetBankingOption';
import { PaytmWalletOption } from './PaytmWalletOption';
import { SavedCardList } from './SavedCardList';
import { UPIApps } from './UPIApps';
import { UPIPaymentView } from './UPIPaymentView';

const rows: Record<OptionRow, FC<OptionRowProps>> = {
  CashOnDeliveryOption,
  PaytmWalletOption,
  AddNewCard,
  SavedCardList,
  NetBankingOption,
  UPIPaymentView,
  UPIApps,
  HDFCPayment,
};

/** The rows of one payment method. */
export const OptionRows = ({ entry }: { entry: PaymentOptionEntry }) =>
  entry.components.map((name) => {
    const Row = rows[name as OptionRow];
    return (
      <Row key={name} optionItem={entry} isActive={entry.active} disableMessage={entry.cash_limit_exhausted_message} />
    );
  });
