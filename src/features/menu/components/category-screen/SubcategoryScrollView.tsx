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

/** The strip lies over the upper end of the list while it is pinned. */
export const STRIP_HEIGHT = 60;
const EDGE = 15;
/** So much of the chips before the chosen one stays in view. The first one has the edge before it. */
const roomBefore = (index: number) => [EDGE, 70][index] ?? 105;

interface ChipProps {
  title: string;
  isChosen: boolean;
  onPress: () => void;
  onPlace: (x: number) => void;
}

const Chip = ({ title, isChosen, onPress, onPlace }: ChipProps) => {
  const color = useAppSelector(selectSecondaryColor);
  return (
    <View onLayout={({ nativeEvent }) => onPlace(nativeEvent.layout.x)}>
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

/** The title tells which section is on top; where none does, the guest has reached the end. */
const findHeaderIndex = (titles: string[], currentHeader: string) => {
  const index = titles.indexOf(currentHeader);
  return index < 0 ? titles.length - 1 : index;
};

/** The sections of a category. A press scrolls the list to one, and the list tells which one it shows. */
export const SubcategoryScrollView = ({ showBottomBorder }: { showBottomBorder?: boolean }) => {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const places = useRef<number[]>([]);
  const sections: SubCategoryView[] = useAppSelector((state) => state.categoriesState.subCategoryItems);
  const languageId = useAppSelector(selectLanguageId);
  const currentHeader = useAppSelector((state) => state.applicationState.currentHeader);
  const titles = sections.map(({ translation }) => translation?.[languageId]?.title ?? '');
  const chosen = findHeaderIndex(titles, currentHeader);

  useEffect(() => {
    if (foodListRef.current)
      strip.current?.scrollTo({ x: (places.current[chosen] ?? 0) - roomBefore(chosen), animated: true });
  }, [chosen, currentHeader]);

  if (sections.length < 2) return null;
  const scrollFunction = (index: number) =>
    foodListRef.current?.scrollToSection({ index, animated: true, viewPosition: 0, viewOffset: STRIP_HEIGHT - 1 });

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
              onPlace={(x) => void (places.current[index] = x)}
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
