import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import type { OverlayProps } from '@/ui/layout/OverlayFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface RewardPopUpProps extends ModalProps, Pick<OverlayProps, 'showMs' | 'hideMs' | 'isDismissable'> {
  title: string;
  /** Half of the picture is above the top edge of the card. */
  picture: ReactNode;
  pictureSize: number;
  closeColor: string;
  closeText?: string;
  children: ReactNode;
}

/** Tells the guest what they have saved or earned. */
export const RewardPopUp = ({
  title,
  picture,
  pictureSize,
  closeColor,
  closeText,
  children,
  ...overlay
}: RewardPopUpProps) => {
  const label = useLabel();
  return (
    <CentredModal
      showMs={400}
      hideMs={400}
      {...overlay}
      label={title}
      style={styles.modal}
      contentStyle={{ paddingTop: pictureSize / 2 }}
    >
      <View style={[styles.card, { paddingTop: pictureSize / 2 + 16 }]}>
        <AppText role="heading" aria-level={1} type="bold" size={22} color={appColors.c00a03e} style={styles.centred}>
          {title}
        </AppText>
        {children}
        <AppTouchable isDimming hitSlop={{ left: 30, right: 30, top: 20, bottom: 20 }} onPress={overlay.onClose}>
          <AppText type="engsemibold" size={15} uppercase color={closeColor}>
            {closeText ?? label('close', 'CLOSE')}
          </AppText>
        </AppTouchable>
      </View>
      <View style={styles.picture}>{picture}</View>
    </CentredModal>
  );
};

/** An amount that shrinks if it is too wide for the card. */
export const BigAmount = ({ children }: { children: string }) => (
  <AppText
    type="black"
    isNumericValue
    size={46}
    numberOfLines={1}
    adjustsFontSizeToFit
    color={appColors.crgba087}
    style={styles.amount}
  >
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  modal: { alignSelf: 'center', width: dimensions.fullWidth * 0.8, backgroundColor: appColors.ctransparent },
  card: {
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 20,
    paddingBottom: 24,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  picture: { position: 'absolute', top: 0, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  amount: { alignSelf: 'stretch', textAlign: 'center', lineHeight: 55 },
});
