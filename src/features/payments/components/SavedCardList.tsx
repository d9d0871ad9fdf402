import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STRIPE_CREDIT_CARD_OR_DEBIT_CARD, STRIPE_OPTION } from '@/constants/appConstants';
import type { SavedPaymentCard } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { TextField } from '@/ui/forms/TextField';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppButton } from '@/ui/shapes/AppButton';
import { paymentViaSavedCard } from '../actions/cardPayments';
import { maskedNumber } from '../rules/maskedNumber';
import { getPaymentCardByType } from './getPaymentCardByType';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { useMethodChoice } from './useMethodChoice';
import { usePay } from './usePay';
import { MethodPlaceholder } from './methodPlaceholders';

/** Guests type the CVV to show that they have the card. The CVV isn't sent anywhere. */
const SavedCardPayView = ({ savedCardItem }: { savedCardItem: SavedPaymentCard }) => {
  const label = useLabel();
  const [cvv, setCvv] = useState('');
  const { isPaying, pay } = usePay();
  const isProcessing = useAppSelector((state) => state.paymentState.isProcessingTransaction);
  const { methodId: paymentMethodId } = useMethodChoice(STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD);
  useHideFromCrashReports();
  return (
    <View style={styles.pay}>
      <TextField
        placeholder={label('cvv')}
        value={cvv}
        onChangeText={setCvv}
        maxLength={4}
        keyboardType="number-pad"
        returnKeyType="done"
        autoComplete="cc-csc"
        secureTextEntry
        style={styles.code}
      />
      <PressGuard style={styles.button}>
        <AppButton
          title={label('pay')}
          disabled={!cvv || isProcessing || isPaying}
          style={styles.tall}
          onPress={() => void pay(paymentViaSavedCard({ ...savedCardItem, paymentMethodId }))}
        />
      </PressGuard>
    </View>
  );
};

interface SavedCardProps {
  card: SavedPaymentCard;
  isSelected: boolean;
  onSelect: () => void;
}

const SavedCardOption = ({ card, isSelected, onSelect }: SavedCardProps) => (
  <MethodRow
    picture={getPaymentCardByType(card.brand)}
    title={maskedNumber(card)}
    isNumber
    isSelected={isSelected}
    isGuarded={false}
    onPress={onSelect}
  >
    {isSelected && <SavedCardPayView savedCardItem={card} />}
  </MethodRow>
);

/** The cards that the guest has saved with the gateway. */
export const SavedCardList = ({ isActive }: OptionRowProps) => {
  /** The card that was pressed last. Another payment method may be selected by now. */
  const [selectedSavedCard, setSelectedSavedCard] = useState<ServerId>();
  const cards = useAppSelector((state) => state.paymentState.savedPaymentCards);
  const isLoading = useAppSelector((state) => state.paymentState.isSavedPaymentCardsLoading);
  const method = useMethodChoice(STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD);
  const selectedId = method.isSelected ? selectedSavedCard : undefined;

  const select = ({ id }: SavedPaymentCard) => {
    setSelectedSavedCard(id);
    method.choose();
  };
  // Cards may still be in the store from a visit to "Payments", even if this payment can't use them.
  if (!isActive || !method.methodId) return null;
  if (isLoading && cards.length === 0) return <MethodPlaceholder />;
  return cards.map((card) => (
    <SavedCardOption key={card.id} card={card} isSelected={card.id === selectedId} onSelect={() => select(card)} />
  ));
};

const styles = StyleSheet.create({
  pay: { flexDirection: 'row', gap: 12 },
  code: { width: 96 },
  button: { flex: 1 },
  tall: { height: 48 },
});
