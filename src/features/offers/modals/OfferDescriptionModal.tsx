import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { CrossSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { OfferFrontView } from '../components/offer-card/OfferFrontView';
import { OfferStubView } from '../components/offer-card/OfferStubView';
import { TearLine } from '../components/offer-card/TearLine';

/** Space for the Close button, which stays visible below the ticket. */
const RESERVED_HEIGHT = 104;

/** Shows the details of an offer as a ticket, with a code to copy. */
export const OfferDescriptionModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const offer = useAppSelector((state) => state.uiModalsState.modalOffer);
  const hasOffer = Object.keys(offer).length > 0;
  const { top, bottom } = useSafeAreaInsets();
  const maxHeight = dimensions.fullHeight - RESERVED_HEIGHT - 2 * Math.max(top, bottom);

  return (
    <CentredModal
      isVisible={isVisible}
      onClose={onClose}
      label={offer.title ?? ''}
      isDismissable={false}
      showMs={400}
      hideMs={400}
      style={styles.modal}
      contentStyle={styles.content}
    >
      {hasOffer ? (
        <View style={[styles.ticket, { maxHeight }]}>
          <OfferFrontView offer={offer} />
          <TearLine />
          <OfferStubView offer={offer} />
        </View>
      ) : (
        <AppText color={appColors.cfff}>No offer available</AppText>
      )}
      <AppTouchable isDimming aria-label={label('close', 'Close')} onPress={onClose} style={styles.close}>
        <CrossSvg fill={appColors.c000} width={14} height={14} />
      </AppTouchable>
    </CentredModal>
  );
};

const styles = StyleSheet.create({
  modal: { alignSelf: 'center', width: dimensions.fullWidth * 0.9, backgroundColor: appColors.ctransparent },
  content: { alignItems: 'center', gap: 20 },
  ticket: { width: '100%' },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: appColors.cfff,
  },
});
