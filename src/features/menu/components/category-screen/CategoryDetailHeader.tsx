import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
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
  const rising = useAnimatedStyle(() => {
    const progress = progressAt(yScrollOffset);
    return { opacity: progress, transform: [{ translateY: 4 - 3 * progress }] };
  });
  const within = useAnimatedStyle(() => ({
    transform: [{ translateX: offscreenUnless(progressAt(yScrollOffset) >= 0.5) }],
  }));
  return (
    <>
      <Animated.View style={[styles.title, rising]}>
        <AppText type="bold" size={18} color={appColors.crgba087} numberOfLines={1}>
          {title}
        </AppText>
      </Animated.View>
      <Animated.View style={[styles.right, rising]}>
        <Animated.View style={within}>
          <AppTouchable
            isDimming
            aria-label={label('search', 'Search')}
            onPress={() => navigation.navigate('search-screen')}
          >
            <SmoothView
              squircleParams={{ cornerRadius: 10, cornerSmoothing: 1, fillColor: appColors.cf2f2f2, strokeWidth: 0 }}
              style={styles.search}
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
  const shadow = useAnimatedStyle(() => ({ opacity: progressAt(yScrollOffset) }));
  const pinning = useAnimatedStyle(() => {
    const progress = progressAt(yScrollOffset);
    const opacity = Math.max(0, 11 * progress - 10);
    return { opacity, transform: [{ translateY: 1 - progress }, { translateX: offscreenUnless(opacity > 0) }] };
  });

  return (
    <View style={styles.header}>
      {!hasChips && <Animated.View style={[styles.shadow, shadow]} />}
      <View style={styles.row}>
        <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={goBack}>
          <Back fill={appColors.c293142} width={18} height={18} />
        </AppTouchable>
        {!isLoading && <ScrolledParts yScrollOffset={yScrollOffset} />}
        <TimingButtons yScrollOffset={yScrollOffset} />
      </View>
      {hasChips && (
        <Animated.View style={[styles.pinned, pinning]}>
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
  right: { position: 'absolute', right: 15 },
  search: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center' },
  pinned: {
    position: 'absolute',
    top: HEADER_HEIGHT,
    left: 0,
    right: 0,
    backgroundColor: appColors.cfff,
    boxShadow: headerShadow(),
  },
});
