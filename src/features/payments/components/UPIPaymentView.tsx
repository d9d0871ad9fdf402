import { useState } from 'react';
import { PAYTM_OPTION, UPI_METHOD } from '@/constants/appConstants';
import type { SavedUPIId } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import { AppButton } from '@/ui/shapes/AppButton';
import { proceedUPIPayment } from '../actions/paytmPayments';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { flowOf } from '../rules/flows';
import { methodIdOf } from '../rules/methodIdOf';
import { ChevronEnd } from './ChevronEnd';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { SelectedOptionMark } from './SelectedOptionMark';
import { UPILogos, UPISvg } from './upiPictures';
import { useOpenForm } from './useOpenForm';
import { WaitingRow } from './waitingPlaces';

/** They are asked for once the gateway has said that it takes them. */
const selectIsComing = ({ paymentState: payment }: RootState) =>
  payment.isPaymentOptionsLoading || payment.isLoadingSavedUPIIds;

const SavedUPIIdList = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [chosenId, setChosenId] = useState<ServerId>('');
  const [isBusy, setIsBusy] = useState(false);
  const ids = useAppSelector((state) => state.paymentState.savedUPIIds);
  const isComing = useAppSelector(selectIsComing);
  const flow = useAppSelector((state) => flowOf(state.paymentState));
  const isProcessing = useAppSelector((state) => state.paymentState.isProcessingTransaction);
  const methodId = methodIdOf(useAppSelector(selectPaymentOptions), PAYTM_OPTION, UPI_METHOD);
  const isMethodSelected = useAppSelector(selectSelectedPaymentOption) === methodId && !!methodId;

  const choose = ({ id }: SavedUPIId) => {
    setChosenId(id);
    dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: UPI_METHOD }));
  };
  const pay = async ({ payer_account }: SavedUPIId) => {
    setIsBusy(true);
    await dispatch(
      proceedUPIPayment({
        payer_account: payer_account.trim(),
        ...(flow !== 'club' && { payment_method_id: methodId }),
        ...((flow === 'club' || flow === 'voucher') && { payment_method: UPI_METHOD }),
      }),
    );
    setIsBusy(false);
  };

  if (isComing && ids.length === 0) return <WaitingRow />;
  return ids.map((entry, place) => {
    const isSelected = isMethodSelected && entry.id === chosenId;
    return (
      <MethodRow
        key={entry.id}
        picture={<UPISvg />}
        title={entry.payer_account}
        isSelected={isSelected}
        onPress={() => choose(entry)}
        end={<SelectedOptionMark isVisible={isSelected} />}
        hasSeparator={place === ids.length - 1}
      >
        {isSelected && (
          <AppButton title={label('pay')} disabled={isProcessing || isBusy} onPress={() => void pay(entry)} />
        )}
      </MethodRow>
    );
  });
};

/** Pays by a UPI id: a new one, or one that the server knows of the guest. */
export const UPIPaymentView = ({ isActive = false, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const open = useOpenForm('add-new-upi-id-screen');
  return (
    <>
      <MethodRow
        picture={<UPISvg />}
        title={label('add_new_upi', 'Add a new UPI')}
        description={isActive ? label('register_upi_note', 'You need to have a registered UPI ID') : disableMessage}
        isActive={isActive}
        onPress={open}
        end={isActive && <ChevronEnd />}
        marks={<UPILogos />}
      />
      {isActive && <SavedUPIIdList />}
    </>
  );
};
