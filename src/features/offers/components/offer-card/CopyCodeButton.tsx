import { isSameId } from '@/constants/serverValues';
import { debounce } from 'es-toolkit/function/debounce';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { clipboard } from '@/platform/clipboard';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCopiedOfferId, toggleOfferDescriptionModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

const DEBOUNCE_MS = 300;

/**
 * Copies the code and closes the pop-up. The offer stays in the store, because it is still visible while the pop-up
 * fades out.
 */
const copyCode =
  (offer: Partial<OutletOffer>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await clipboard.write(offer.coupon_code ?? '');
    dispatch(setCopiedOfferId(offer.offer_id ?? ''));
    dispatch(toggleOfferDescriptionModal({ offer, isVisible: false }));
  };

interface CopyCodeButtonProps {
  offer: Partial<OutletOffer>;
  disabled: boolean;
}

export const CopyCodeButton = ({ offer, disabled }: CopyCodeButtonProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const copiedId = useAppSelector((state) => state.uiModalsState.copiedCodeId);
  const isCopied = copiedId !== '' && isSameId(copiedId, offer.offer_id);
  const [copyDebounced] = useState(() =>
    debounce((pressedOffer: Partial<OutletOffer>) => void dispatch(copyCode(pressedOffer)), DEBOUNCE_MS),
  );
  const enabledColor = isCopied ? appColors.c2ECC71 : brandColor;
  const backgroundColor = disabled ? 'rgba(128, 128, 128, 0.3)' : enabledColor;
  return (
    <AppTouchable
      isDimming
      disabled={disabled}
      onPress={() => copyDebounced(offer)}
      style={[styles.button, { backgroundColor }]}
    >
      <AppText
        type="bold"
        uppercase
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.2}
        color={appColors.cfff}
      >
        {isCopied ? label('copied') : label('copy')}
      </AppText>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.fullWidth - 150,
    height: 45,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
});
