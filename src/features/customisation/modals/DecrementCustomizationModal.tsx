import { StyleSheet, View } from 'react-native';
import { addToCart } from '@/features/cart/actions/addToCart';
import { removeFromCart } from '@/features/cart/actions/removeFromCart';
import { indexOfCustomization } from '@/features/cart/rules/checkIsCustomizationExits';
import { cartKeyOf } from '@/features/cart/rules/formateNewItem';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleDecrementCustomizationModal } from '@/store/setters/modals';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { QuantityStepper } from '@/ui/items/QuantityStepper';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { openNewCustomisation } from '../actions/openNewCustomisation';
import { CustomizationSummary } from '../components/CustomizationSummary';
import { useCloseOnModeChange } from '../components/useCloseOnModeChange';
import { type CartConfiguration, cartConfigurations, unitToRemove, unitToAdd } from '../rules/cartConfigurations';

const removeUnit =
  (item: ItemToCustomise, configuration: CartConfiguration): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { customization } = configuration;
    // The row may have moved since the press, because an earlier press has removed the one above it.
    const entry = selectCartItems(state)[cartKeyOf(item.id)];
    const customizationIndex = customization && indexOfCustomization(customization, entry?.customizations);
    const unit = unitToRemove(item, { ...configuration, customizationIndex }, selectIsClubMember(state));
    void dispatch(removeFromCart(unit));
  };

const CustomizationStepperRow = ({
  item,
  configuration,
}: {
  item: ItemToCustomise;
  configuration: CartConfiguration;
}) => {
  const dispatch = useAppDispatch();
  const brandColor = useAppSelector(selectBrandColor);
  const isMember = useAppSelector(selectIsClubMember);
  const { customization, partner, quantity } = configuration;

  const onQuantityUpdate = (direction: 'increment' | 'decrement') => {
    if (direction === 'increment') void dispatch(addToCart(unitToAdd(item, configuration, isMember)));
    else dispatch(removeUnit(item, configuration));
  };

  return (
    <View style={styles.row}>
      <View style={[styles.names, partner && [styles.coupled, { borderLeftColor: brandColor }]]}>
        <CustomizationSummary item={item} customizationItem={customization} />
        {partner && <CustomizationSummary item={partner.entry} customizationItem={partner.customization} />}
      </View>
      <QuantityStepper quantity={quantity} onQuantityUpdate={onQuantityUpdate} />
    </View>
  );
};

const ConfigurationList = ({ item }: { item: ItemToCustomise }) => {
  const entry = useAppSelector((state) => selectCartItems(state)[cartKeyOf(item.id)]);
  const configurations = cartConfigurations(item, entry);
  return (
    <PressGuard keys={configurations.map(({ key }) => key)}>
      {configurations.map((configuration) => (
        <CustomizationStepperRow key={configuration.key} item={item} configuration={configuration} />
      ))}
    </PressGuard>
  );
};

const AddNewButton = ({ item }: { item: ItemToCustomise }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const onPressAddNewCustomization = () => {
    dispatch(toggleDecrementCustomizationModal({ isVisible: false, selectedItem: item }));
    dispatch(openNewCustomisation(item));
  };
  return (
    <View style={styles.footer}>
      <AppButton
        title={label('add_new', 'Add new')}
        onPress={onPressAddNewCustomization}
        style={[styles.button, { borderColor: brandColor }]}
        titleStyle={{ color: brandColor }}
      />
    </View>
  );
};

/** Lists the different customisations of a dish in the cart, so that guests can change the quantity of each. */
export const DecrementCustomizationModal = ({ isVisible, onClose }: ModalProps) => {
  const languageId = useAppSelector(selectLanguageId);
  const item = useAppSelector((state) => state.uiModalsState.selectedCutomizationItem);
  const title = item?.translation[languageId]?.title ?? '';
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
          <AppText role="heading" aria-level={2} size={18} type="engsemibold" color={appColors.crgba087}>
            {title}
          </AppText>
        </View>
      }
      footer={item && <AddNewButton item={item} />}
      contentStyle={styles.rows}
    >
      {item && <ConfigurationList item={item} />}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  title: { paddingVertical: 18, paddingHorizontal: 20, borderBottomWidth: 1, borderBottomColor: appColors.crgba01 },
  rows: { paddingHorizontal: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    paddingVertical: 15,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
  names: { flex: 1, gap: 8 },
  coupled: { paddingLeft: 10, borderLeftWidth: 5 },
  footer: { paddingVertical: 15, alignItems: 'center' },
  button: { width: dimensions.fullWidth - 40, borderWidth: 1, backgroundColor: appColors.cfff },
});
