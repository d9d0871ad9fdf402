import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

export const CategoryDescriptionHeader = () => {
  const { title, description } =
    useAppSelector((state) => state.categoriesState.categoryDetails?.translation?.[selectLanguageId(state)]) ?? {};
  return (
    <View style={styles.block}>
      <AppText role="heading" aria-level={1} type="bold" size={22} color={appColors.crgba087}>
        {title}
      </AppText>
      {!!description && (
        <AppText size={13} type="regular" color={appColors.c7c7f8b} numberOfLines={4} adjustsFontSizeToFit>
          {description}
        </AppText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: {
    gap: 6,
    marginHorizontal: 15,
    paddingTop: 4,
    paddingBottom: 14,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cededed,
  },
});
