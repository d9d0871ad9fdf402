import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useHasBeen } from '@/shell/useHasBeen';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import { FeaturedItemLoader } from '@/ui/loaders/loaders';
import { appColors } from '@/ui/tokens/colors';
import { FoldingSection } from '../sections/FoldingSection';
import { HomeFeatureListItem } from './HomeFeatureListItem';

/** How long to show a skeleton before hiding an empty section. */
const LOADING_TIMEOUT = 2500;

export const HomeFeaturedItems = () => {
  const label = useLabel();
  const items = useAppSelector((state) => state.categoriesState.featuredItems);
  const hadItems = useHasBeen(items.length > 0);
  const isWaiting = useBriefLoading(!hadItems, LOADING_TIMEOUT);

  if (isWaiting) return <FeaturedItemLoader />;
  if (items.length === 0) return null;
  return (
    <FoldingSection title={label('featured_item', 'Featured Items')}>
      {items.map((item, index) => (
        <View key={item.id || index} style={index > 0 && styles.divided}>
          <HomeFeatureListItem item={item} />
        </View>
      ))}
    </FoldingSection>
  );
};

const styles = StyleSheet.create({
  divided: { borderTopWidth: 1, borderTopColor: appColors.ce2ddd },
});
