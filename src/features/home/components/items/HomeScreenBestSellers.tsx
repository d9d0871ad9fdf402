import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { filterBestSellerItemsDetail } from '@/features/menu/actions/homeItems';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { SectionTitle } from '../sections/SectionTitle';
import { BestSellerFoodItemView } from './BestSellerFoodItemView';

export const HomeScreenBestSellers = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const items = useAppSelector((state) => state.categoriesState.bestSellerItems);
  useEffect(() => void dispatch(filterBestSellerItemsDetail()), [dispatch]);
  if (items.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionTitle>{label('bestsellers', 'Bestsellers')}</SectionTitle>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {items.map((item) => (
          <BestSellerFoodItemView key={item.id} foodItem={item} />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { marginBottom: 24 },
  row: { gap: 8, paddingHorizontal: 16 },
});
