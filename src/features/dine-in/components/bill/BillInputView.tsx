import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setUserEnteredBillValue } from '@/store/setters/dineIn';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { isBillAmount } from '../../rules/billFigures';

/** Matches "0", "0." and ".", because the guest may be typing "0.5". */
const mayBecomeAmount = (text: string) => /^0*\.?0*$/.test(text);

export const BillInputView = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const brandColor = useAppSelector(selectBrandColor);
  const amount = useAppSelector((state) => state.applicationState.userEnteredBillValue);
  // The store only holds complete amounts.
  const [unfinishedAmount, setUnfinishedAmount] = useState('');
  const onChangeText = (text: string) => {
    setUnfinishedAmount(mayBecomeAmount(text) ? text : '');
    dispatch(setUserEnteredBillValue(isBillAmount(text) ? text : 0));
  };
  const name = setFirstCharacterCapital(label('total_bill_amount', 'total bill amount'));

  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <AppText size={16} type="engsemibold" color={appColors.c293142}>
          {name}
        </AppText>
        <AppText size={12} color={appColors.crgba062}>
          {label('as_on_your_bill', 'as on your bill')}
        </AppText>
      </View>
      <TextField
        aria-label={name}
        borderColor={brandColor}
        left={
          <AppText size={16} type="engsemibold" color={appColors.c293142}>
            {symbol}
          </AppText>
        }
        value={amount ? String(amount) : unfinishedAmount}
        onChangeText={onChangeText}
        placeholder={setFirstCharacterCapital(label('amount', 'amount'))}
        keyboardType="decimal-pad"
        maxLength={7}
        style={styles.field}
        inputStyle={styles.amount}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  field: { width: Math.max(130, dimensions.fullWidth * 0.3) },
  amount: { textAlign: 'right' },
});
