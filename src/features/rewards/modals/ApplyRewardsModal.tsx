import { delay } from 'es-toolkit/promise/delay';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleRemeedRewardsPointsModal } from '@/store/setters/modals';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { changeCashback } from '../actions/changeCashback';
import { isNonZero, splitAmount } from '../rules/amounts';
import { selectCartCashback, selectIsCashbackBusy } from '../selectors/cartCashback';

/** How long the guest sees the updated cart before the pop-up covers it, in milliseconds. */
const TIME_UNTIL_POP_UP = 100;

const applyCashback = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await dispatch(changeCashback(true)))) return;
  await delay(TIME_UNTIL_POP_UP);
  const cashback = selectCartCashback(getState());
  if (isNonZero(cashback.usable_customer_cashback))
    dispatch(toggleRemeedRewardsPointsModal({ isVisible: true, cashback }));
};

/** Shows how much cashback the guest can use for this cart, with a button that applies it. */
export const ApplyRewardsModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const isBusy = useAppSelector(selectIsCashbackBusy);
  const { usable_customer_cashback: usable = 0, current_cashback: balance = 0 } =
    useAppSelector((state) => state.uiModalsState.cashbackData) ?? {};
  const { whole, decimals } = splitAmount(usable);
  const title = label('loyalty_balance_you_can_use', 'LOYALTY BALANCE YOU CAN USE');

  const onPressApplyPoints = () => {
    onClose();
    void dispatch(applyCashback());
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      isDismissable={!isBusy}
      contentStyle={styles.content}
    >
      {/* A tap on the text closes the sheet, like a tap on the backdrop. */}
      <View
        onStartShouldSetResponder={() => true}
        onResponderRelease={isBusy ? undefined : onClose}
        style={styles.words}
      >
        <View style={styles.amount}>
          <AppText type="bold" size={40} uppercase isNumericValue color={brandColor}>
            {`${symbol}${whole}`}
            {!!decimals && (
              <AppText size={20} isNumericValue color={brandColor}>
                {decimals}
              </AppText>
            )}
          </AppText>
          <AppText type="bold" color={brandColor}>
            {title}
          </AppText>
        </View>
        <AppText lineHeight={21} color={appColors.crgba087} style={styles.note}>
          {label('usable_loyalty_points_note', 'Based on you item total and ordering mode, you’ll be able to use')}
          <AppText type="bold">{` ${symbol}${usable} `}</AppText>
          {label('from_your_balance', 'from your available balance of')}
          <AppText type="bold">{` ${symbol}${balance}`}</AppText>
        </AppText>
      </View>
      <AppButton
        title={label('use_loyalty_balance', 'USE LOYALTY BALANCE')}
        isBusy={isBusy}
        onPress={onPressApplyPoints}
      />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 20, paddingHorizontal: 15, paddingBottom: 15 },
  words: { gap: 16 },
  amount: { gap: 2, paddingBottom: 16, borderBottomWidth: 1, borderBottomColor: appColors.ce7e7e7 },
  note: { lineHeight: 21 },
});
