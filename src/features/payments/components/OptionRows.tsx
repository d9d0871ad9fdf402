import type { FC } from 'react';
import { PAYTM_OPTION } from '@/constants/appConstants';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import { useLabel } from '@/shell/label';
import type { OptionRow } from '../rules/optionList';
import { AddNewCard } from './AddNewCard';
import { CashOnDeliveryOption } from './CashOnDeliveryOption';
import { HDFCPayment } from './HDFCPayment';
import { PendingMethod } from './methodPlaceholders';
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

interface OptionRowsProps {
  entries: PaymentOptionEntry[];
  /** The gateway hasn't said yet which of its methods are available. */
  isGatewayAwaited: boolean;
}

export const OptionRows = ({ entries, isGatewayAwaited }: OptionRowsProps) => {
  const label = useLabel();
  const defaultReason = label('way_to_pay_is_off', 'Not available right now');
  return entries.flatMap((entry) =>
    entry.components.map((name) => {
      const Row = rows[name as OptionRow];
      const reason = entry.cash_limit_exhausted_message || defaultReason;
      const row = <Row key={name} optionItem={entry} isActive={entry.active} disableMessage={reason} />;
      const isAwaited = isGatewayAwaited && entry.option_name === PAYTM_OPTION;
      return isAwaited ? <PendingMethod key={name}>{row}</PendingMethod> : row;
    }),
  );
};
