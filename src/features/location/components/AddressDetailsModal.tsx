import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SavedAddress } from '@/constants/records/address';
import { ModalTitleHeader, sheetMargin } from '@/info/components/ModalTitleHeader';
import { statusBar } from '@/platform/statusBar';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { TextField } from '@/ui/forms/TextField';
import { VelmoraBrandLogo } from '@/ui/icons/brandIcons';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AddressTagSelector } from './AddressTagSelector';
import { ConfirmAddressCurrentLocation } from './ConfirmAddressCurrentLocation';
import { TouchBlockingOverlay } from './TouchBlockingOverlay';
import { useAddressForm } from './useAddressForm';

interface AddressDetailsModalProps {
  showSaveAddressView: boolean;
  setShowAddressView: (isShown: boolean) => void;
  editAddressData?: SavedAddress;
  isMapLoading: boolean;
  isUserExceededApiRateLimit: boolean;
  /** Opens the search, so that the guest can choose another location. */
  onChange: () => void;
}

const savingNote =
  "Saving your location on any Velmora app stores it centrally and makes it available across all Velmora apps under your login. No worries—it's encrypted and safe.";

export const AddressDetailsModal = (props: AddressDetailsModalProps) => {
  const { showSaveAddressView, setShowAddressView, isMapLoading, isUserExceededApiRateLimit } = props;
  const label = useLabel();
  const isLoadingAddress = useAppSelector((state) => state.locationState.isLoadingCurrentLocation);
  const { form, isComplete, keyboardType, onChangeTag, onChangeText, onSave } = useAddressForm(props);
  const firstInput = useRef<ComponentRef<typeof TextField>>(null);

  const onClose = () => setShowAddressView(false);
  const onPressChange = () => {
    onClose();
    props.onChange();
  };
  const renderInputView = (field: 'blockNumber' | 'landMark', placeholder: string) => (
    <TextField
      ref={field === 'blockNumber' ? firstInput : undefined}
      value={form[field]}
      onChangeText={(text) => onChangeText(field, text)}
      placeholder={capitalize(placeholder)}
      keyboardType={keyboardType}
      autoCorrect={false}
      autoCapitalize="words"
      returnKeyLabel="return"
      enablesReturnKeyAutomatically
    />
  );
  const title = label('enter_address_details', 'Enter address details');

  return (
    <BottomSheet
      isVisible={showSaveAddressView}
      onClose={onClose}
      onShown={() => firstInput.current?.focus()}
      onHidden={statusBar.setDarkContent}
      label={title}
      height={dimensions.fullHeight - dimensions.fullWidth * 0.2}
      maxHeight="100%"
      style={styles.sheet}
      contentStyle={styles.content}
      header={<ModalTitleHeader title={title} onClose={onClose} titleProps={{ uppercase: false }} />}
      footerColor={appColors.cfff}
      footer={
        <View style={styles.footer}>
          <AppButton
            title={label('confirm_address', 'Confirm address')}
            isBusy={isLoadingAddress}
            // Never looks disabled, but does nothing until the form is complete.
            onPress={isComplete ? onSave : undefined}
          />
        </View>
      }
    >
      <TouchBlockingOverlay isLoading={isMapLoading} />
      {!isUserExceededApiRateLimit && (
        <ConfirmAddressCurrentLocation isLoading={isMapLoading} onChange={onPressChange} />
      )}
      <View style={styles.card}>
        <AppText>Tag this location for later</AppText>
        <AddressTagSelector otherTag={form.tag} onChangeOtherText={onChangeTag} />
        {renderInputView('blockNumber', label('complete_address', 'Complete address *'))}
        {renderInputView('landMark', label('landmark'))}
      </View>
      <AppText size={10} type="regular" lineHeight={15} color={appColors.c666666}>
        <AppText size={10} type="bold" lineHeight={15} color={appColors.c666666}>
          {label('important', 'Important')}
        </AppText>
        {`: ${label('saving_your_location_on_any_velmora', savingNote)}`}
      </AppText>
      <VelmoraBrandLogo width={70} height={12.89} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: appColors.cf7f7f7 },
  content: { gap: 14, paddingHorizontal: sheetMargin, paddingBottom: 16 },
  card: { gap: 14, padding: 14, borderRadius: 8, borderCurve: 'continuous', backgroundColor: appColors.cfff },
  footer: { paddingHorizontal: sheetMargin, paddingVertical: 12 },
});
