import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { Back, SearchSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { headerShadow } from '@/ui/tokens/headerShadow';
import { offscreenUnless, progressAt, type ScrollOffset } from './scrollProgress';
import { SubcategoryScrollView } from './SubcategoryScrollView';
import { TimingButtons } from './TimingButtons';

export const HEADER_HEIGHT = 60;

interface CategoryDetailHeaderProps {
  yScrollOffset: ScrollOffset;
  isLoading: boolean;
}

/** The category's title and the search button, which appear once the list is scrolled. */
const ScrolledParts = ({ yScrollOffset }: Pick<CategoryDetailHeaderProps, 'yScrollOffset'>) => {
  const navigation = useNavigation();
  const label = useLabel();
  const title = useAppSelector(
    (state) => state.categoriesState.categoryDetails?.translation?.[selectLanguageId(state)]?.title,
  );
  const appearingStyle = useAnimatedStyle(() => {
    const progress = progressAt(yScrollOffset);
    return { opacity: progress, transform: [{ translateY: interpolate(progress, [0, 1], [4, 1]) }] };
  });
  // The search button appears where the timing buttons were, so it must not receive touches while they are visible.
  const reachableStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: offscreenUnless(progressAt(yScrollOffset) >= 0.5) }],
  }));
  return (
    <>
      <Animated.View style={[styles.title, appearingStyle]}>
        <AppText type="bold" size={18} color={appColors.crgba087} numberOfLines={1}>
          {title}
        </AppText>
      </Animated.View>
      <Animated.View style={[styles.search, appearingStyle]}>
        <Animated.View style={reachableStyle}>
          <AppTouchable
            isDimming
            aria-label={label('search', 'Search')}
            onPress={() => navigation.navigate('search-screen')}
          >
            <SmoothView
              squircleParams={{ cornerRadius: 10, cornerSmoothing: 1, fillColor: appColors.cf2f2f2, strokeWidth: 0 }}
              style={styles.searchIcon}
            >
              <View>
                <SearchSvg size={16} fill={appColors.c293142} />
              </View>
            </SmoothView>
          </AppTouchable>
        </Animated.View>
      </Animated.View>
    </>
  );
};

/** Follows the scroll position of the list without rendering again. */
export const CategoryDetailHeader = ({ yScrollOffset, isLoading }: CategoryDetailHeaderProps) => {
  const label = useLabel();
  const goBack = useGoBack();
  const hasChips = useAppSelector((state) => state.categoriesState.subCategoryItems.length > 1) && !isLoading;
  const shadowStyle = useAnimatedStyle(() => ({ opacity: progressAt(yScrollOffset) }));
  const pinnedChipsStyle = useAnimatedStyle(() => {
    const progress = progressAt(yScrollOffset);
    // The pinned chips only fade in at the very end, when the chips in the list have almost disappeared.
    const opacity = interpolate(progress, [10 / 11, 1], [0, 1], Extrapolation.CLAMP);
    return {
      opacity,
      transform: [{ translateY: interpolate(progress, [0, 1], [1, 0]) }, { translateX: offscreenUnless(opacity > 0) }],
    };
  });

  return (
    <View style={styles.header}>
      {!hasChips && <Animated.View style={[styles.shadow, shadowStyle]} />}
      <View style={styles.row}>
        <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={goBack}>
          <Back fill={appColors.c293142} width={18} height={18} />
        </AppTouchable>
        {!isLoading && <ScrolledParts yScrollOffset={yScrollOffset} />}
        <TimingButtons yScrollOffset={yScrollOffset} />
      </View>
      {hasChips && (
        <Animated.View style={[styles.pinnedChips, pinnedChipsStyle]}>
          <SubcategoryScrollView />
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, zIndex: 2 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, backgroundColor: appColors.cfff },
  shadow: { ...StyleSheet.absoluteFill, boxShadow: headerShadow() },
  title: { flex: 1, marginLeft: 14, marginRight: 47 },
  search: { position: 'absolute', right: 15 },
  searchIcon: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center' },
  pinnedChips: {
    position: 'absolute',
    top: HEADER_HEIGHT,
    left: 0,
    right: 0,
    backgroundColor: appColors.cfff,
    boxShadow: headerShadow(),
  },
});
