import { useState } from 'react';
import { PAYTM_OPTION, UPI_METHOD } from '@/constants/appConstants';
import type { SavedUPIId } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { AppButton } from '@/ui/shapes/AppButton';
import { proceedUPIPayment } from '../actions/paytmPayments';
import { flowOf, isPass } from '../rules/flows';
import { MethodPlaceholder } from './methodPlaceholders';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { UPILogos, UPISvg } from './upiPictures';
import { useMethodChoice } from './useMethodChoice';
import { useOpenForm } from './useOpenForm';
import { usePay } from './usePay';

/** True even while the gateway's payment options load, because the saved UPI ids only load after them. */
const selectIsLoadingIds = ({ paymentState }: RootState) =>
  paymentState.isPaymentOptionsLoading || paymentState.isLoadingSavedUPIIds;

const SavedUPIIdList = () => {
  const label = useLabel();
  const [chosenId, setChosenId] = useState<ServerId>('');
  const { isPaying, pay } = usePay();
  const ids = useAppSelector((state) => state.paymentState.savedUPIIds);
  const isLoading = useAppSelector(selectIsLoadingIds);
  const flow = useAppSelector((state) => flowOf(state.paymentState));
  const isProcessing = useAppSelector((state) => state.paymentState.isProcessingTransaction);
  const method = useMethodChoice(PAYTM_OPTION, UPI_METHOD);

  const choose = ({ id }: SavedUPIId) => {
    setChosenId(id);
    method.choose();
  };
  const paymentBy = ({ payer_account }: SavedUPIId) =>
    proceedUPIPayment({
      payer_account: payer_account.trim(),
      ...(flow !== 'club' && { payment_method_id: method.methodId }),
      ...(isPass(flow) && { payment_method: UPI_METHOD }),
    });

  if (isLoading && ids.length === 0) return <MethodPlaceholder />;
  return ids.map((entry, index) => {
    const isSelected = method.isSelected && entry.id === chosenId;
    return (
      <MethodRow
        key={entry.id}
        picture={<UPISvg />}
        title={entry.payer_account}
        isSelected={isSelected}
        onPress={() => choose(entry)}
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
