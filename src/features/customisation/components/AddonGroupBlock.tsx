import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AddonChoiceView, AddonGroupView } from '@/constants/records/menuViews';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import type { AddonSelection } from '../rules/addonChoices';
import { isChosen } from '../rules/customisation';
import { getChoiceSelectionStatement, isSingleChoice } from '../rules/groupRules';
import { CustomizationChoice } from './CustomizationChoice';

const SHOWN_AT_FIRST = 5;

interface ChoiceListProps {
  addonGroupItem: AddonGroupView;
  selectedAddOnsByGroup: AddonSelection;
  onChange: (choice: AddonChoiceView) => void;
}

const ChoiceList = ({ addonGroupItem: group, selectedAddOnsByGroup, onChange }: ChoiceListProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isExpanded, setIsExpanded] = useState(false);
  const { choices } = group;
  const shown = isExpanded ? choices : choices.slice(0, SHOWN_AT_FIRST);

  return (
    <View style={styles.choices}>
      {shown.map((choice) => (
        <CustomizationChoice
          key={choice.choice_id}
          choice={choice}
          isSelected={isChosen(selectedAddOnsByGroup, group, choice)}
          isInStock={Boolean(choice.in_stock)}
          isAgmark={Boolean(group.show_agmark)}
          isRadioButtonView={isSingleChoice(group)}
          onPress={() => onChange(choice)}
        />
      ))}
      {shown.length < choices.length && (
        <AppTouchable isDimming hitSlop={12} onPress={() => setIsExpanded(true)} style={styles.more}>
          <AppText size={12} color={brandColor} style={styles.underlined}>
            {label('see_more', 'See more')}
          </AppText>
        </AppTouchable>
      )}
    </View>
  );
};

interface AddonGroupBlockProps extends Omit<ChoiceListProps, 'onChange'> {
  onChangeRadioSelection: (choice: AddonChoiceView) => void;
  onChangeCheckBoxSelection: (choice: AddonChoiceView) => void;
}

export const AddonGroupBlock = ({
  addonGroupItem: group,
  selectedAddOnsByGroup,
  onChangeRadioSelection,
  onChangeCheckBoxSelection,
}: AddonGroupBlockProps) => {
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const brandColor = useAppSelector(selectBrandColor);
  const { group_name, description } = group.translation[languageId] ?? {};
  const statement = getChoiceSelectionStatement(group, label);

  return (
    <View role={isSingleChoice(group) ? 'radiogroup' : 'group'} aria-label={group_name} style={styles.block}>
      <View style={styles.head}>
        <AppText role="heading" aria-level={3} size={16} type="bold" color={appColors.c474b5c} style={styles.name}>
          {group_name}
        </AppText>
        {Boolean(group.min_addons) && (
          <View style={[styles.badge, { backgroundColor: getBrandColorWithOpacity(0.2, brandColor) }]}>
            <AppText size={12} color={appColors.c474b5c}>
              {setFirstCharacterCapital(label('required', 'required'))}
            </AppText>
          </View>
        )}
      </View>
      {!!description && (
        <AppText color={appColors.c7c7f8b} style={styles.description}>
          {setFirstCharacterCapital(description)}
        </AppText>
      )}
      {!!statement && (
        <AppText size={12} color={appColors.c7c7f8b}>
          {statement}
        </AppText>
      )}
      <ChoiceList
        addonGroupItem={group}
        selectedAddOnsByGroup={selectedAddOnsByGroup}
        onChange={isSingleChoice(group) ? onChangeRadioSelection : onChangeCheckBoxSelection}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 4, paddingHorizontal: 15, marginBottom: 30 },
  head: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 10 },
  name: { flexShrink: 1, textTransform: 'capitalize' },
  badge: { paddingVertical: 3, paddingHorizontal: 8, borderRadius: 4 },
  description: { textTransform: 'capitalize' },
  choices: { gap: 20, marginTop: 11 },
  more: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
