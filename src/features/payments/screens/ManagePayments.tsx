import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isReliableReply } from '@/api/answers';
import type { ApiFailure } from '@/api/results';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { showAppAlert } from '@/shell/showAppAlert';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { NoPaymentMethods } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { loadMissingOptions } from '../actions/fetchPaymentConfigurations';
import { deleteSavedPaymentCard, fetchSavedPaymentCards } from '../actions/savedPaymentCards';
import { deleteSavedUPIId, fetchSavedUPIIds } from '../actions/savedUPIIds';
import { getPaymentCardByType } from '../components/getPaymentCardByType';
import { PaymentsLoader } from '../components/paymentLoaders';
import { UPISvg } from '../components/upiPictures';
import { maskedNumber } from '../rules/maskedNumber';

interface SavedRowProps {
  picture: ReactNode;
  /** The card number or the UPI id. */
  children: string;
  isNumber?: boolean;
  isFirst: boolean;
  question: { title: string; message: string };
  onDelete: () => Promise<void>;
}

/** A saved card or UPI id. A press anywhere on the row asks whether to delete it. */
const SavedRow = ({ picture, children, isNumber, isFirst, question, onDelete }: SavedRowProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isDeleting, setIsDeleting] = useState(false);
  const remove = async () => {
    setIsDeleting(true);
    await onDelete();
    setIsDeleting(false);
  };
  return (
    <AppTouchable
      isDimming
      isBusy={isDeleting}
      hitSlop={0}
      style={[styles.row, !isFirst && styles.line]}
      onPress={() => showAppAlert({ ...question, noOfButtons: 2, onPressOk: () => void remove() })}
    >
      <View style={styles.picture}>{picture}</View>
      <AppText
        isNumericValue={isNumber}
        type={isNumber ? 'engsemibold' : 'medium'}
        color={isNumber ? appColors.crgba087 : appColors.crgba062}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.name}
      >
        {children}
      </AppText>
      {isDeleting ? (
        <ActivityIndicator size="small" color={brandColor} />
      ) : (
        <AppText size={12} uppercase color={brandColor}>
          {label('delete')}
        </AppText>
      )}
    </AppTouchable>
  );
};

/** Loads the payment methods first, because they say whether the outlet accepts UPI ids. */
const loadUPIIds = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    await dispatch(loadMissingOptions());
  } catch (failure) {
    // If the server has refused, the outlet has no payment methods and so no UPI ids.
    return isReliableReply((failure as { error: ApiFailure }).error);
  }
  return dispatch(fetchSavedUPIIds());
};

/** Lists the guest's saved cards and UPI ids. */
export const ManagePayments = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const cards = useAppSelector((state) => state.paymentState.savedPaymentCards);
  const upiIds = useAppSelector((state) => state.paymentState.savedUPIIds);

  const { isLoading, isLost, tryAgain } = useLoad(async () => {
    const answers = [dispatch(fetchSavedPaymentCards()), dispatch(loadUPIIds())];
    return (await Promise.all(answers)).every(Boolean);
  });

  const header = <DrawerScreensHeader title={label('payments')} onBack={goBack} />;
  if (isLoading)
    return (
      <ScreenFrame header={header}>
        <PaymentsLoader />
      </ScreenFrame>
    );
  const isEmpty = cards.length + upiIds.length === 0;
  const cardQuestion = {
    title: label('delete_payment_card', 'payment card'),
    message: label('payment_card_delete'),
  };
  const upiQuestion = {
    title: label('delete_upi', 'upi'),
    message: label('delete_note_for_saved_upi_id', 'delete_note_for_saved_upi_id'),
  };
  return (
    <ScreenFrame header={header}>
      {isLost && <NotLoaded isPage={isEmpty} onTryAgain={tryAgain} />}
      {isEmpty && !isLost && (
        <EmptyStateView
          icon={<NoPaymentMethods color={brandColor} />}
          title={label('no_payment_method')}
          description={label('no_payment_method_desc')}
        />
      )}
      {cards.map((card, index) => (
        <SavedRow
          key={card.id}
          picture={getPaymentCardByType(card.brand)}
          isNumber
          isFirst={index === 0}
          question={cardQuestion}
          onDelete={() => dispatch(deleteSavedPaymentCard({ save_card_id: card.id }))}
        >
          {maskedNumber(card)}
        </SavedRow>
      ))}
      {upiIds.map(({ id, payer_account }, index) => (
        <SavedRow
          key={id}
          picture={<UPISvg width={20} />}
          isFirst={index === 0}
          question={upiQuestion}
          onDelete={() => dispatch(deleteSavedUPIId({ upiId: id }))}
        >
          {payer_account}
        </SavedRow>
      ))}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 60, paddingHorizontal: 20 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appColors.cc9c9c9 },
  picture: { width: 32, alignItems: 'center' },
  name: { flex: 1 },
});
