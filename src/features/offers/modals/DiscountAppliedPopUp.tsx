import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { DiscountSeal } from '../components/offerIcons';

/** Celebrates what the guest has just saved. */
export const DiscountAppliedPopUp = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const info = useAppSelector((state) => state.uiModalsState.appliedDiscountInfo);
  const title = label('discount_applied', 'DISCOUNT APPLIED');
  const note = [
    label('discount_code', 'Discount code'),
    info?.offerCode,
    label('successfully_applied_note', 'successfully applied on this order!'),
  ];
  return (
    <CentredModal
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      isDismissable={false}
      showMs={0}
      hideMs={0}
      style={styles.place}
      contentStyle={styles.content}
    >
      <View style={styles.card}>
        <AppText
          role="heading"
          aria-level={1}
          type="bold"
          size={22}
          uppercase
          color={appColors.c00a03e}
          style={styles.centred}
        >
          {title}
        </AppText>
        {!!info?.amount && (
          <View style={styles.saved}>
            <AppText
              type="black"
              isNumericValue
              size={46}
              numberOfLines={1}
              adjustsFontSizeToFit
              color={appColors.crgba087}
            >
              {symbol + numberFixed(info.amount)}
            </AppText>
            <AppText size={16} uppercase color={appColors.crgba062}>
              {label('saved', 'SAVED')}
            </AppText>
          </View>
        )}
        <AppText size={12} color={appColors.crgba062} lineHeight={18} style={[styles.centred, styles.note]}>
          {note.join(' ')}
        </AppText>
        <AppTouchable isDimming hitSlop={{ left: 30, right: 30, top: 20, bottom: 20 }} onPress={onClose}>
          <AppText type="engsemibold" size={15} uppercase color={appColors.cdb2323}>
            {label('closed', 'CLOSE')}
          </AppText>
        </AppTouchable>
      </View>
      <View style={styles.seal}>
        <DiscountSeal fill={brandColor} width={SEAL} height={SEAL} />
      </View>
    </CentredModal>
  );
};

/** The picture stands on the card's upper edge. */
const SEAL = 30;

const styles = StyleSheet.create({
  place: { alignSelf: 'center', width: dimensions.fullWidth * 0.8, backgroundColor: appColors.ctransparent },
  content: { paddingTop: SEAL / 2 },
  card: {
    alignItems: 'center',
    gap: 10,
    paddingTop: 34,
    paddingHorizontal: 20,
    paddingBottom: 24,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  seal: { position: 'absolute', top: 0, alignSelf: 'center', borderRadius: SEAL, backgroundColor: appColors.cfff },
  saved: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  note: { marginBottom: 19, lineHeight: 18 },
});
