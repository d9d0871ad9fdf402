import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { AddressTagIcon } from './AddressTagIcon';

interface AddressTagSelectorProps {
  /** One of the known tags below, or a word that the guest has typed. */
  otherTag: string;
  onChangeOtherText: (tag: string) => void;
}

const isNarrow = dimensions.fullWidth < 360;

const knownTags = ['home', 'work', 'hotel'];
const otherButton = 'other';
/** Tags that guests have typed themselves belong to "other". */
const buttonOf = (tag: string) => (!tag || knownTags.includes(tag) ? tag : otherButton);

export const AddressTagSelector = ({ otherTag, onChangeOtherText }: AddressTagSelectorProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [selectedButton, setSelectedButton] = useState(() => buttonOf(otherTag));

  const onAddressTypePress = (tag: string) => {
    setSelectedButton(tag);
    onChangeOtherText(tag === otherButton ? '' : tag);
  };
  /** Returns from the text field to the buttons. None of them is selected then, even if the guest has typed a tag. */
  const showButtons = () => setSelectedButton('');
  const onChangeText = (tag: string) => {
    if (!tag) showButtons();
    onChangeOtherText(tag);
  };

  if (selectedButton === otherButton) {
    return (
      <TextField
        value={otherTag}
        placeholder={capitalize(label('name'))}
        onChangeText={onChangeText}
        onSubmitEditing={showButtons}
      />
    );
  }
  const names = { home: label('home'), work: label('work'), hotel: label('hotel', 'hotel'), other: label('other') };
  return (
    <View role="radiogroup" style={styles.row}>
      {Object.entries(names).map(([tag, name]) => (
        <AppTouchable
          key={tag}
          role="radio"
          aria-checked={selectedButton === tag}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => onAddressTypePress(tag)}
          style={[
            styles.button,
            isNarrow && styles.upright,
            { borderColor: brandColor },
            selectedButton === tag && { backgroundColor: getBrandColorWithOpacity(0.1, brandColor) },
          ]}
        >
          <AddressTagIcon tag={tag} />
          <AppText size={12} numberOfLines={1} color={brandColor} style={styles.name}>
            {capitalize(name)}
          </AppText>
        </AppTouchable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  // Puts the icon above the name, because there is hardly any room next to it on narrow screens.
  upright: { flexDirection: 'column', gap: 4, height: 54 },
  name: { flexShrink: 1 },
});
