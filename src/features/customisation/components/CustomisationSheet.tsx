import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { numberFixed } from '@/constants/formats';
import { system } from '@/platform/system';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol, selectLanguageId } from '@/store/slices/applicationState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { selectIsClubMember } from '@/store/slices/userState';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { addonGroupsOf } from '../rules/customisation';
import { customisedPrices } from '../rules/customisedItem';
import { AddItemBar } from './AddItemBar';
import { AddonGroupBlock } from './AddonGroupBlock';
import { CustomizationHeader } from './CustomizationHeader';
import { CustomizationStickyTitle } from './CustomizationStickyTitle';
import { ErrorStrip } from './ErrorStrip';
import { ItemImage, min_height } from './ItemImage';
import { useCustomisation } from './useCustomisation';
import { Variant } from './Variant';

/** Keeps the height that the sheet opened with. Otherwise, it would jump whenever its content changes. */
const useFirstHeight = () => {
  const [height, setHeight] = useState<number>();
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight((first) => first ?? nativeEvent.layout.height);
  return { height, onLayout };
};

/** Where guests choose the variant and the add-ons of a dish. */
export const CustomisationSheet = ({ item, onClose }: { item: ItemToCustomise; onClose: () => void }) => {
  const languageId = useAppSelector(selectLanguageId);
  const symbol = useAppSelector(selectCurrencySymbol);
  const isMember = useAppSelector(selectIsClubMember);
  const sheet = useCustomisation(item, onClose);
  const { customisation } = sheet;
  const { selectedVariant, selectedVariantGroup, selectedAddOnsByGroup } = customisation;
  const { height, onLayout } = useFirstHeight();

  /** How far the guest has scrolled. */
  const translationY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => translationY.set(contentOffset.y));
  /** The layout of the dish's name, estimated until it is measured. */
  const [headerHeight, setHeaderHeight] = useState({ height: 100, y: 200 });
  const titleEnd = headerHeight.y + headerHeight.height + (item.image_url ? min_height : 0);

  const isAvailable = Boolean(item.currently_available) && item.in_stock;
  const hasChoices = item.variants.length > 0 || item.addon_groups.length > 0;
  const total = numberFixed(customisedPrices(customisation, isMember).amount);

  return (
    <View onLayout={onLayout} style={[styles.sheet, { height }]}>
      <Animated.ScrollView
        tabIndex={0}
        onScroll={onScroll}
        scrollEnabled={system === 'android' || hasChoices}
        showsVerticalScrollIndicator={false}
        decelerationRate={DECELERATION_RATE}
        style={styles.content}
        contentContainerStyle={!isAvailable && styles.end}
      >
        {!!item.image_url && <ItemImage uri={item.image_url} translationY={translationY} />}
        <CustomizationHeader
          foodItem={item}
          selectedVariant={selectedVariant}
          languageId={languageId}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout)}
        />
        {isAvailable && (
          <View style={styles.choices}>
            <Variant
              selectedVariantGroup={selectedVariantGroup}
              selectedVariant={selectedVariant}
              setVariant={sheet.setVariant}
            />
            {addonGroupsOf(customisation)
              .filter(({ choices }) => choices.length > 0)
              .map((group) => (
                <AddonGroupBlock
                  key={group.addon_id}
                  addonGroupItem={group}
                  selectedAddOnsByGroup={selectedAddOnsByGroup}
                  onChangeRadioSelection={(choice) => sheet.onChooseOnly(choice, group)}
                  onChangeCheckBoxSelection={(choice) => sheet.onToggleChoice(choice, group)}
                />
              ))}
          </View>
        )}
      </Animated.ScrollView>
      <CustomizationStickyTitle
        title={item.translation[languageId]?.title}
        translationY={translationY}
        titleEnd={titleEnd}
      />
      {isAvailable && (
        <View>
          <ErrorStrip {...sheet.errorStrip} />
          <AddItemBar
            price={symbol + total}
            priceValue={total}
            disabled={sheet.isAddDimmed}
            isCartItemUpdate={item.isCartItemUpdate}
            isShowShadow={hasChoices}
            is_exclusive={item.is_exclusive}
            onPress={sheet.onPressAdd}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  content: { flexGrow: 0, flexShrink: 1 },
  choices: { paddingTop: 10 },
  end: { paddingBottom: 15 },
});
