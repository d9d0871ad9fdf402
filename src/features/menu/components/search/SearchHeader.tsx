import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { Back } from '@/ui/icons/icons';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { headerShadow } from '@/ui/tokens/headerShadow';
import type { ScrollOffset } from '../category-screen/scrollProgress';
import { ClearSvg } from '../menuIcons';
import { SearchBarSkeleton } from './searchSkeletons';
import type { DishSearch } from './useDishSearch';

const SearchView = ({ search }: { search: DishSearch }) => {
  const label = useLabel();
  const goBack = useGoBack();
  const brandColor = useAppSelector(selectBrandColor);
  const isSearching = useAppSelector((state) => state.searchState.isSearching);
  const onPressClear = () => {
    Keyboard.dismiss();
    search.clear();
  };
  return (
    <TextField
      look="filled"
      autoFocus
      aria-label={label('search_screen', 'Search')}
      placeholder={label('search_screen')}
      returnKeyType="done"
      enablesReturnKeyAutomatically
      autoCorrect={false}
      value={search.searchValue}
      onChangeText={search.onSetSearchValue}
      left={
        <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={goBack}>
          <Back fill={appColors.c293142} />
        </AppTouchable>
      }
      right={
        <>
          {isSearching && <ActivityIndicator size="small" color={brandColor} />}
          {!!search.searchValue && (
            <AppTouchable isDimming aria-label={label('clear', 'Clear')} onPress={onPressClear}>
              <ClearSvg fill={appColors.c898989} />
            </AppTouchable>
          )}
        </>
      }
      inputStyle={styles.input}
    />
  );
};

/** Casts a shadow as soon as the results are scrolled. */
export const SearchHeader = ({ search, scrollOffset }: { search: DishSearch; scrollOffset: ScrollOffset }) => {
  const shadow = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, scrollOffset.get())) }));
  return (
    <View style={styles.header}>
      <Animated.View style={[styles.shadow, shadow]} />
      <View style={styles.bar}>{search.isPrepared ? <SearchView search={search} /> : <SearchBarSkeleton />}</View>
      <SectionSeparator separatorHeight={14} />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  shadow: { ...StyleSheet.absoluteFill, boxShadow: headerShadow() },
  bar: { height: 74, justifyContent: 'center', paddingHorizontal: 15, backgroundColor: appColors.cfff },
  input: { minHeight: 48 },
});
