import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CategoryListEntry } from '@/constants/records/menu';
import { CardsContainerNew } from './CardsContainerNew';

type CardsContainerProps = Omit<ComponentProps<typeof CardsContainerNew>, 'categoryData'> & {
  data: CategoryListEntry[];
};

/** Tiles of the same size, wrapped into rows. */
export const CardsContainer = ({ data, ...tile }: CardsContainerProps) => (
  <View style={styles.tiles}>
    {data
      .filter((category) => !category.hidden_for_restaurant)
      .map((category) => (
        <CardsContainerNew key={category.category_id} categoryData={category} {...tile} />
      ))}
  </View>
);

const styles = StyleSheet.create({ tiles: { flexDirection: 'row', flexWrap: 'wrap' } });
