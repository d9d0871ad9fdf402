import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { CurrencyContext } from '@/ui/items/currency';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { ChargeRows } from '../components/bill/ChargeRows';

/** Breaks down the taxes and charges of a cart or an order. */
export const CartChargesModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isMember = useAppSelector(selectIsClubMember);
  const {
    chargesAndAmount: charges,
    offers = [],
    selected_ordering_mode: mode,
    chargesCurrency,
  } = useAppSelector((state) => state.uiModalsState);
  const title = capitalize(label('taxes_and_charges', 'Taxes and charges'));
  return (
    <CentredModal
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      showMs={400}
      hideMs={400}
      style={styles.card}
      contentStyle={styles.content}
    >
      <AppText role="heading" aria-level={2} size={16} type="engsemibold" color={appColors.crgba087}>
        {title}
      </AppText>
      <CurrencyContext value={chargesCurrency}>
        <ChargeRows bill={{ charges, offers, mode, isMember }} />
      </CurrencyContext>
      <AppTouchable isDimming hitSlop={15} onPress={onClose} style={styles.close}>
        <AppText size={16} type="engsemibold" uppercase color={brandColor}>
          {label('close', 'Close')}
        </AppText>
      </AppTouchable>
    </CentredModal>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 14 },
  content: { gap: 18, padding: 20 },
  close: { alignSelf: 'center', marginTop: 2 },
});
