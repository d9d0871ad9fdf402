import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { BigAmount, RewardPopUp } from '@/features/rewards/components/RewardPopUp';
import { selectIsOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DiscountSeal } from '../components/offerIcons';

const SIZE = 30;

/** Tells the guest how much they have just saved. */
export const DiscountAppliedPopUp = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const isOnCartScreen = useAppSelector(selectIsOnCartRoute);
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const info = useAppSelector((state) => state.uiModalsState.appliedDiscountInfo);
  const note = [
    label('discount_code', 'Discount code'),
    info?.offerCode,
    label('successfully_applied_note', 'successfully applied on this order!'),
  ];
  return (
    <RewardPopUp
      isVisible={isVisible && isOnCartScreen}
      onClose={onClose}
      title={label('discount_applied', 'DISCOUNT APPLIED').toUpperCase()}
      pictureSize={SIZE}
      closeColor={appColors.cdb2323}
      closeText={label('closed', 'CLOSE')}
      isDismissable={false}
      showMs={0}
      hideMs={0}
      picture={
        <View style={styles.seal}>
          <DiscountSeal fill={brandColor} width={SIZE} height={SIZE} />
        </View>
      }
    >
      {!!info?.amount && (
        <>
          <BigAmount>{symbol + numberFixed(info.amount)}</BigAmount>
          <AppText size={16} uppercase color={appColors.crgba062}>
            {label('saved', 'SAVED')}
          </AppText>
        </>
      )}
      <AppText size={12} color={appColors.crgba062} lineHeight={18} style={styles.note}>
        {note.join(' ')}
      </AppText>
    </RewardPopUp>
  );
};

const styles = StyleSheet.create({
  seal: { borderRadius: SIZE, backgroundColor: appColors.cfff },
  note: { marginBottom: 19, lineHeight: 18, textAlign: 'center' },
});
