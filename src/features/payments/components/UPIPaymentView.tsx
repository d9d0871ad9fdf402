import { useState } from 'react';
import { PAYTM_OPTION, UPI_METHOD } from '@/constants/appConstants';
import type { SavedUPIId } from '@/constants/records/payment';
import type { FlowName } from '@/constants/records/purchase';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { AppButton } from '@/ui/shapes/AppButton';
import { proceedUPIPayment } from '../actions/paytmPayments';
import { flowOf } from '../rules/flows';
import { MethodPlaceholder } from './methodPlaceholders';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { UPILogos, UPISvg } from './upiPictures';
import { useMethodChoice } from './useMethodChoice';
import { useOpenForm } from './useOpenForm';
import { usePay } from './usePay';

/** True even while the gateway's payment options load, because the saved UPI ids only load after them. */
const selectIsLoadingIds = ({ paymentState }: RootState) =>
  paymentState.isPaymentOptionsLoading || paymentState.isLoadingSavedUPIIds;

/** Payments for the club identify UPI by name, payments for a voucher pass by name and id, and all others by id. */
const upiMethodFields = (flow: FlowName, payment_method_id: ServerId | null) => {
  if (flow === 'club') return { payment_method: UPI_METHOD };
  if (flow === 'voucher') return { payment_method_id, payment_method: UPI_METHOD };
  return { payment_method_id };
};

const SavedUPIIdList = () => {
  const label = useLabel();
  const [lastPressedId, setLastPressedId] = useState<ServerId>();
  const { isPaying, pay } = usePay();
  const ids = useAppSelector((state) => state.paymentState.savedUPIIds);
  const isLoading = useAppSelector(selectIsLoadingIds);
  const flow = useAppSelector((state) => flowOf(state.paymentState));
  const isProcessing = useAppSelector((state) => state.paymentState.isProcessingTransaction);
  const method = useMethodChoice(PAYTM_OPTION, UPI_METHOD);
  // The guest may have selected another payment method since.
  const selectedId = method.isSelected ? lastPressedId : undefined;

  const select = ({ id }: SavedUPIId) => {
    setLastPressedId(id);
    method.choose();
  };
  const paymentBy = ({ payer_account }: SavedUPIId) =>
    proceedUPIPayment({ payer_account: payer_account.trim(), ...upiMethodFields(flow, method.methodId) });

  if (isLoading && ids.length === 0) return <MethodPlaceholder />;
  return ids.map((entry, index) => {
    const isSelected = entry.id === selectedId;
    return (
      <MethodRow
        key={entry.id}
        picture={<UPISvg />}
        title={entry.payer_account}
        isSelected={isSelected}
        onPress={() => select(entry)}
        hasSeparator={index === ids.length - 1}
      >
        {isSelected && (
          <AppButton
            title={label('pay')}
            disabled={isProcessing || isPaying}
            onPress={() => void pay(paymentBy(entry))}
          />
        )}
      </MethodRow>
    );
  });
};

/** Pays with a new UPI id or one that the guest has saved. */
export const UPIPaymentView = ({ isActive, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const open = useOpenForm('add-new-upi-id-screen');
  return (
    <>
      <MethodRow
        picture={<UPISvg />}
        title={label('add_new_upi', 'Add a new UPI')}
        description={label('register_upi_note', 'You need to have a registered UPI ID')}
        isActive={isActive}
        disableMessage={disableMessage}
        onPress={open}
        marks={<UPILogos />}
      />
      {isActive && <SavedUPIIdList />}
    </>
  );
};
