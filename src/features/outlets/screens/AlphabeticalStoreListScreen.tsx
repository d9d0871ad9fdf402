import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOutletList } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { CityGroupRow } from '../components/CityGroupRow';
import { NoOutlets } from '../components/NoOutlets';
import { StoreDirectoryFrame, StoreSearch } from '../components/StoreDirectoryFrame';
import { useStoreDirectory } from '../components/useStoreDirectory';
import { useLoadWholeOutletList } from '../components/useLoadWholeOutletList';
import { cityNameOf, findOutlets, organizeCityData } from '../rules/findOutlets';

/** Lists the cities by first letter. For restaurants with outlets in many cities. */
export const AlphabeticalStoreListScreen = () => {
  const label = useLabel();
  const navigation = useNavigation();
  const outletList = useAppSelector(selectOutletList);
  const directory = useStoreDirectory({ screensToClose: 1 });
  useLoadWholeOutletList();
  const [search, setSearch] = useState('');

  return (
    <StoreDirectoryFrame title={label('selectanotherstore', 'Select another store')} directory={directory}>
      <StoreSearch search={search} onChange={setSearch} />
      <View style={styles.line} />
      <FlatList
        data={organizeCityData(findOutlets(outletList, search))}
        keyExtractor={({ letter }) => letter}
        renderItem={({ item }) => (
          <CityGroupRow
            group={item}
            onPressCity={(outlets) =>
              navigation.navigate('city-outlets-screen', { city: cityNameOf(outlets[0]), outlets })
            }
          />
        )}
        ListHeaderComponent={
          <AppText role="heading" aria-level={2} size={16} type="engsemibold" uppercase color={appColors.crgba087}>
            {label('city_directory', 'CITY DIRECTORY')}
          </AppText>
        }
        ListHeaderComponentStyle={styles.heading}
        ListEmptyComponent={<NoOutlets text={label('nocitiesavailable', 'No cities available')} />}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissOnDrag}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </StoreDirectoryFrame>
  );
};

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: appColors.crgba01 },
  list: { flex: 1 },
  content: { paddingBottom: 27 },
  heading: { padding: 20 },
});
