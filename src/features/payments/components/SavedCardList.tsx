import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STRIPE_CREDIT_CARD_OR_DEBIT_CARD, STRIPE_OPTION } from '@/constants/appConstants';
import type { SavedPaymentCard } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import { useHiddenScreen } from '@/shell/useHiddenScreen';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { TextField } from '@/ui/forms/TextField';
import { AppButton } from '@/ui/shapes/AppButton';
import { paymentViaSavedCard } from '../actions/cardPayments';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { maskedNumber } from '../rules/maskedNumber';
import { methodIdOf, savedCardMethodId } from '../rules/methodIdOf';
import { getPaymentCardByType } from './getPaymentCardByType';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { SelectedOptionMark } from './SelectedOptionMark';
import { WaitingRow } from './waitingPlaces';

/** The code shows that the guest holds the card. It goes nowhere. */
const SavedCardPayView = ({ savedCardItem }: { savedCardItem: SavedPaymentCard }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [cvv, setCvv] = useState('');
  const [isPaying, setIsPaying] = useState(false);
  const isProcessing = useAppSelector((state) => state.paymentState.isProcessingTransaction);
  const paymentMethodId = savedCardMethodId(useAppSelector(selectPaymentOptions));
  useHiddenScreen();

  const pay = async () => {
    setIsPaying(true);
    await dispatch(paymentViaSavedCard({ ...savedCardItem, paymentMethodId })).catch(() => {});
    setIsPaying(false);
  };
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
      <View style={styles.button}>
        <AppButton
          title={label('pay')}
          disabled={!cvv || isProcessing || isPaying}
          style={styles.tall}
          onPress={() => void pay()}
        />
      </View>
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
    onPress={onSelect}
    end={<SelectedOptionMark isVisible={isSelected} />}
  >
    {isSelected && <SavedCardPayView savedCardItem={card} />}
  </MethodRow>
);

/** The guest's cards that the gateway has kept. */
export const SavedCardList = ({ isActive = false }: OptionRowProps) => {
  const dispatch = useAppDispatch();
  const [selectedSavedCard, setSelectedSavedCard] = useState<ServerId>('');
  const cards = useAppSelector((state) => state.paymentState.savedPaymentCards);
  const isComing = useAppSelector((state) => state.paymentState.isSavedPaymentCardsLoading);
  const options = useAppSelector(selectPaymentOptions);
  const stripeId = methodIdOf(options, STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD);
  const methodId = savedCardMethodId(options);
  const isMethodSelected = useAppSelector(selectSelectedPaymentOption) === methodId && !!methodId;

  const select = ({ id }: SavedPaymentCard) => {
    setSelectedSavedCard(id);
    const choice = { paymentMethodId: methodId, payment_type: STRIPE_CREDIT_CARD_OR_DEBIT_CARD };
    dispatch(setSelectedPaymentOption(choice));
  };
  // Those of a visit to "Payments" are still there, while this payment may not be able to take them.
  if (!isActive || !stripeId) return null;
  if (isComing && cards.length === 0) return <WaitingRow />;
  return cards.map((card) => (
    <SavedCardOption
      key={card.id}
      card={card}
      isSelected={isMethodSelected && card.id === selectedSavedCard}
      onSelect={() => select(card)}
    />
  ));
};

const styles = StyleSheet.create({
  pay: { flexDirection: 'row', gap: 12 },
  code: { width: 96 },
  button: { flex: 1 },
  tall: { height: 48 },
});
