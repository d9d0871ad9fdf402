import { StyleSheet, View } from 'react-native';
import { selectIsOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { pokerChip } from '@/ui/icons/drawings';
import { icon } from '@/ui/icons/icon';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { BigAmount, RewardPopUp } from '../components/RewardPopUp';

const SIZE = 30;
const Coin = icon<'fill'>(pokerChip, appColors.cfff, [SIZE, SIZE]);

/** Tells the guest how much they have just saved with cashback. */
export const CashbackRedeemedPopUp = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const isOnCartScreen = useAppSelector(selectIsOnCartRoute);
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const used = useAppSelector((state) => state.uiModalsState.remeededRewardsPoints?.usable_customer_cashback);
  return (
    <RewardPopUp
      isVisible={isVisible && isOnCartScreen}
      onClose={onClose}
      title={label('cashback_redeemed', 'cashback REDEEMED').toUpperCase()}
      pictureSize={SIZE}
      closeColor={appColors.cdb2323}
      picture={
        <View style={styles.coin}>
          <Coin fill={brandColor} />
        </View>
      }
    >
      <BigAmount>{used ? `${symbol}${used}` : ''}</BigAmount>
      <AppText size={16} uppercase color={appColors.crgba062}>
        {label('saved', 'SAVED')}
      </AppText>
    </RewardPopUp>
  );
};

const styles = StyleSheet.create({ coin: { borderRadius: SIZE, backgroundColor: appColors.cfff } });
