import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CountryDialEntry } from '@/constants/countries';
import { NoResultText } from '@/features/outlets/components/NoResultText';
import { useLabel } from '@/shell/label';
import { TextField } from '@/ui/forms/TextField';
import { DownArrowSvg, SearchSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import { KeyboardScrollView } from '@/ui/layout/keyboard';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { countryName, findCountries } from './findCountries';

export interface CountryListOptions {
  /** Placeholder of the search field. */
  filterText?: string;
  /** Language of the country names. */
  lang?: string;

  modalContainer?: StyleProp<ViewStyle>;
  filterInputStyle?: StyleProp<TextStyle>;
  countryModalStyle?: StyleProp<ViewStyle>;
  modalFlagStyle?: StyleProp<TextStyle>;
  modalCountryItemCountryNameStyle?: StyleProp<TextStyle>;
  modalCountryItemCountryDialCodeStyle?: StyleProp<TextStyle>;
}

interface CountryPickerProps extends ModalProps, CountryListOptions {
  onSelect: (country: CountryDialEntry) => void;
  /** Covers the whole screen, and ignores the phone's Back button. */
  isFullScreen?: boolean;
}

type CountryListProps = Omit<CountryPickerProps, 'isVisible' | 'isFullScreen' | 'modalContainer'>;

/** Unmounted when the sheet closes, so that the next search starts with all countries. */
const CountryList = ({ onClose, onSelect, filterText = 'Filter', lang, ...styleOverrides }: CountryListProps) => {
  const label = useLabel();
  const [text, setText] = useState('');

  const renderCountry = ({ item }: { item: CountryDialEntry }) => (
    <AppTouchable hitSlop={0} isDimming onPress={() => onSelect(item)} style={styles.country}>
      <AppText size={25} style={styleOverrides.modalFlagStyle}>
        {item.flag}
      </AppText>
      <AppText
        size={16}
        color={appColors.crgba087}
        style={[styles.name, styleOverrides.modalCountryItemCountryNameStyle]}
      >
        {countryName(item, lang)}
        <AppText size={16} color={appColors.crgba062} style={styleOverrides.modalCountryItemCountryDialCodeStyle}>
          {`  ${item.dialCode}`}
        </AppText>
      </AppText>
    </AppTouchable>
  );

  return (
    <View style={[styles.list, styleOverrides.countryModalStyle]}>
      <View style={styles.top}>
        <AppTouchable aria-label={label('close', 'Close')} onPress={onClose}>
          <DownArrowSvg fill={appColors.crgba087} width={20} height={20} />
        </AppTouchable>
        <TextField
          autoFocus
          autoCorrect={false}
          placeholder={filterText}
          left={<SearchSvg fill={appColors.crgba062} />}
          value={text}
          onChangeText={setText}
          style={styles.search}
          inputStyle={styleOverrides.filterInputStyle}
        />
      </View>
      <FlatList
        data={findCountries(text, lang)}
        keyExtractor={({ code }) => code}
        renderItem={renderCountry}
        ListHeaderComponent={
          <AppText role="heading" aria-level={2} size={18} type="engsemibold" style={styles.title}>
            {label('select_your_country', 'Select Your Country')}
          </AppText>
        }
        ListEmptyComponent={NoResultText}
        initialNumToRender={15}
        keyboardShouldPersistTaps="handled"
        // Lets guests scroll to the last rows while the keyboard is open.
        renderScrollComponent={(props) => <KeyboardScrollView {...props} />}
        showsVerticalScrollIndicator={false}
      />
    </View>
  );
};

/** A searchable list of countries and their calling codes. */
export const CountryPicker = ({
  isVisible,
  isFullScreen = false,
  modalContainer,
  ...listProps
}: CountryPickerProps) => {
  const label = useLabel();
  const { top } = useSafeAreaInsets();
  const height = isFullScreen ? '100%' : '95%';
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={listProps.onClose}
      label={label('select_your_country', 'Select Your Country')}
      isDismissable={!isFullScreen}
      height={height}
      maxHeight={height}
      isScrolling={false}
      style={[isFullScreen && { paddingTop: top, borderTopLeftRadius: 0, borderTopRightRadius: 0 }, modalContainer]}
    >
      <CountryList {...listProps} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingVertical: 16 },
  search: { flex: 1 },
  title: { marginHorizontal: 20, marginBottom: 8 },
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    marginHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appColors.crgba02,
  },
  name: { flexShrink: 1 },
});
