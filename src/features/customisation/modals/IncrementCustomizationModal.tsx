import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { cartKeyOf } from '@/features/cart/rules/formateNewItem';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleIncrementCustomizationModal } from '@/store/setters/modals';
import { selectBrandColor, selectCurrencySymbol, selectSecondaryColor } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { openNewCustomisation } from '../actions/openNewCustomisation';
import { repeatLastCustomisation } from '../actions/repeatLastCustomisation';
import { CustomizationSummary } from '../components/CustomizationSummary';
import { useCloseOnModeChange } from '../components/useCloseOnModeChange';
import { lastCustomisation } from '../rules/lastCustomisation';

const LastCustomizationSummary = ({ item }: { item: ItemToCustomise }) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const entry = useAppSelector((state) => selectCartItems(state)[cartKeyOf(item.id)]);
  const last = lastCustomisation(entry ?? {});
  return (
    <View style={styles.summary}>
      <View style={styles.words}>
        <CustomizationSummary item={item} customizationItem={last} />
      </View>
      {last?.addon_information && (
        <AppText size={16} type="engsemibold" isNumericValue color={appColors.crgba087}>
          {symbol + numberFixed(last.addon_information.total_price_with_addon)}
        </AppText>
      )}
    </View>
  );
};

const RepeatLastButtons = ({ item }: { item: ItemToCustomise }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const onPressAddNewCustomization = () => {
    dispatch(toggleIncrementCustomizationModal({ isVisible: false, selectedItem: item }));
    dispatch(openNewCustomisation(item));
  };
  return (
    <View style={styles.buttons}>
      <AppButton
        title={label('add_new', 'Add new')}
        onPress={onPressAddNewCustomization}
        style={[styles.button, { borderColor: secondaryColor }]}
        titleStyle={{ color: secondaryColor }}
      />
      <AppButton
        title={label('repeat_last_btn', 'Repeat last')}
        onPress={() => void dispatch(repeatLastCustomisation(item))}
        style={[styles.button, { borderColor: brandColor }]}
        titleStyle={{ color: brandColor }}
      />
    </View>
  );
};

/** Asks whether to add a dish with the same choices as last time, or with new ones. */
export const IncrementCustomizationModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const item = useAppSelector((state) => state.uiModalsState.selectedCutomizationItem);
  const title = label('repeat_last', 'Repeat last choice?');
  useCloseOnModeChange({ isVisible, onClose });
  return (
    <BottomSheet
      isVisible={isVisible && Boolean(item)}
      onClose={onClose}
      label={title}
      maxHeight="70%"
      showMs={400}
      // Closes fast, because "Add new" opens the next sheet right afterwards.
      hideMs={10}
      header={
        <View style={styles.title}>
          <AppText role="heading" aria-level={2} size={18} type="engsemibold" color={brandColor}>
            {title}
          </AppText>
        </View>
      }
      footer={item && <RepeatLastButtons item={item} />}
    >
      {item && <LastCustomizationSummary item={item} />}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  title: { paddingVertical: 18, paddingHorizontal: 20, borderBottomWidth: 1, borderBottomColor: appColors.crgba01 },
  summary: { flexDirection: 'row', gap: 15, padding: 20 },
  words: { flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20, paddingBottom: 15 },
  button: { width: (dimensions.fullWidth - 60) / 2, borderWidth: 1, backgroundColor: appColors.cfff },
});
