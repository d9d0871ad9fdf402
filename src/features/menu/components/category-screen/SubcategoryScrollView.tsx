import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, LayoutAnimationConfig } from 'react-native-reanimated';
import type { SubCategoryView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId, selectSecondaryColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { foodListRef } from './foodListRef';

/** While the chips are pinned, they cover this much of the list. */
export const STRIP_HEIGHT = 60;
const EDGE = 15;

/**
 * How much space to leave before the selected chip. A fixed distance is enough, because the previous chips only have to
 * stay partly visible.
 */
const roomBefore = (index: number) => {
  if (index === 0) return EDGE;
  return index === 1 ? 70 : 105;
};

interface ChipProps {
  title: string;
  isChosen: boolean;
  onPress: () => void;
  onMeasure: (x: number) => void;
}

const Chip = ({ title, isChosen, onPress, onMeasure }: ChipProps) => {
  const color = useAppSelector(selectSecondaryColor);
  return (
    <View onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.x)}>
      <AppTouchable
        role="tab"
        aria-selected={isChosen}
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={onPress}
        style={styles.chip}
      >
        {isChosen && (
          <Animated.View
            entering={FadeIn.duration(550)}
            style={[styles.mark, { backgroundColor: getBrandColorWithOpacity(0.3, color) }]}
          />
        )}
        <AppText size={14} type={isChosen ? 'bold' : 'medium'} color={appColors.crgba087} numberOfLines={1}>
          {title}
        </AppText>
      </AppTouchable>
    </View>
  );
};

/**
 * The index of the section with this title. Defaults to the last section, because at the end of the list, the footer
 * may be all that is visible.
 */
const findHeaderIndex = (titles: string[], currentHeader: string) => {
  const index = titles.indexOf(currentHeader);
  return index < 0 ? titles.length - 1 : index;
};

/** Chips for a category's sections. A press scrolls to the section, and scrolling selects its chip. */
export const SubcategoryScrollView = ({ showBottomBorder }: { showBottomBorder?: boolean }) => {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const chipOffsets = useRef<number[]>([]);
  const sections: SubCategoryView[] = useAppSelector((state) => state.categoriesState.subCategoryItems);
  const languageId = useAppSelector(selectLanguageId);
  const currentHeader = useAppSelector((state) => state.applicationState.currentHeader);
  const titles = sections.map(({ translation }) => translation?.[languageId]?.title ?? '');
  const chosen = findHeaderIndex(titles, currentHeader);

  useEffect(() => {
    // Until the list is shown, `currentHeader` may still be from the previous category.
    if (!foodListRef.current) return;
    const chipOffset = chipOffsets.current[chosen] ?? 0;
    strip.current?.scrollTo({ x: chipOffset - roomBefore(chosen), animated: true });
  }, [chosen, currentHeader]);

  if (sections.length < 2) return null;
  // Scrolls the section to just below the pinned chips. Leaves a little less room than they need, because the previous
  // section would otherwise still count as visible, and its chip would be selected.
  const viewOffset = STRIP_HEIGHT - 1;
  const scrollFunction = (index: number) =>
    foodListRef.current?.scrollToSection({ index, animated: true, viewPosition: 0, viewOffset });

  return (
    <View style={showBottomBorder && styles.divided}>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        <LayoutAnimationConfig skipEntering>
          {titles.map((title, index) => (
            <Chip
              key={index}
              title={title}
              isChosen={index === chosen}
              onPress={() => scrollFunction(index)}
              onMeasure={(x) => void (chipOffsets.current[index] = x)}
            />
          ))}
        </LayoutAnimationConfig>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  divided: { borderBottomWidth: 1, borderBottomColor: appColors.cededed },
  strip: { height: STRIP_HEIGHT },
  chips: { alignItems: 'center', paddingHorizontal: EDGE, gap: 4 },
  chip: { height: 34, justifyContent: 'center', paddingHorizontal: 14 },
  mark: { ...StyleSheet.absoluteFill, borderRadius: 17 },
});
