import { ScrollView, StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { PopularSvg } from '../menuIcons';

/** Suggestions that are shown before the guest types. */
export const PopularSearches = ({ onPressEntry }: { onPressEntry: (title: string) => void }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const languageId = useAppSelector(selectLanguageId);
  const entries = useAppSelector((state) => state.searchState.popularSearchedItems);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.block}>
      <AppText role="heading" type="bold" size={18} color={appColors.crgba087} style={styles.title}>
        {label('popular_searches')}
      </AppText>
      {entries.map(({ category_id, translation }, index) => {
        const title = translation[languageId]?.title ?? '';
        return (
          <AppTouchable
            key={category_id}
            isDimming
            hitSlop={0}
            disabled={!title}
            onPress={() => onPressEntry(title)}
            style={[styles.row, index > 0 && styles.divided]}
          >
            <PopularSvg fill={brandColor} />
            <AppText size={15} color={appColors.crgba087} style={styles.name}>
              {title}
            </AppText>
          </AppTouchable>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  block: { padding: 15 },
  title: { marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50 },
  divided: { borderTopWidth: 1, borderTopColor: appColors.cededed },
  name: { flex: 1 },
});
