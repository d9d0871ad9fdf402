import type { FC } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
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

/** The rows of these names, each with the method that it is there for. */
export const OptionRows = ({ names }: { names: OptionRow[] }) => {
  const { renderingFormate = [] } = useAppSelector(selectPaymentOptions);
  return names.map((name) => {
    const Row = rows[name];
    const entry = renderingFormate.find(({ components }) => components.includes(name));
    if (!entry) return null;
    return (
      <Row key={name} optionItem={entry} isActive={entry.active} disableMessage={entry.cash_limit_exhausted_message} />
    );
  });
};
