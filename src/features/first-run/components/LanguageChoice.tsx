import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { LanguageListEntry } from '@/constants/records/outlet';
import { RadioMark } from '@/ui/forms/RadioMark';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE, dimensions } from '@/ui/tokens/dimensions';

interface LanguageChoiceProps {
  languages: LanguageListEntry[];
  selectedId: number;
  onSelect: (language: LanguageListEntry) => void;
  /** Shown below the languages. Scrolls with them, so that small screens have more room for the list. */
  children?: ReactNode;
}

export const LanguageChoice = ({ languages, selectedId, onSelect, children }: LanguageChoiceProps) => (
  <ScrollView role="radiogroup" decelerationRate={DECELERATION_RATE} style={styles.list}>
    {languages.map((entry, index) => {
      const isSelected = entry.language_id === selectedId;
      return (
        <AppTouchable
          key={entry.language_id}
          role="radio"
          aria-checked={isSelected}
          hitSlop={0}
          onPress={() => onSelect(entry)}
          style={[styles.row, index > 0 && styles.divided]}
        >
          <AppText type="bold" color={appColors.crgba078} style={styles.name}>
            {entry.language_label}
          </AppText>
          <RadioMark isSelected={isSelected} />
        </AppTouchable>
      );
    })}
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: dimensions.fullHeight * 0.4 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, gap: 12 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appColors.crgba02 },
  name: { flex: 1 },
});
