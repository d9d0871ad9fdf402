import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLanguageSelectionModal } from '@/store/setters/modals';
import { selectLanguageList, selectOutletList } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** With more cities than this the guest looks for the city first. */
const CITIES_IN_ONE_LIST = 3;

const HomeLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <AppTouchable role="link" hitSlop={0} onPress={onPress} style={styles.link}>
    <AppText color={appColors.crgba087}>{title}</AppText>
    <ForwardArrowSvg fill={appColors.c898989} />
  </AppTouchable>
);

/** The ways on from home that have no place of their own yet. */
export const HomeLinks = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const label = useLabel();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const languages = useAppSelector(selectLanguageList);
  const outlets = useAppSelector(selectOutletList);
  const cities = new Set(outlets.map((outlet) => outlet.outlet_address?.city));
  const storeList = cities.size > CITIES_IN_ONE_LIST ? 'alphabetical-store-list-screen' : 'store-location-list-screen';

  return (
    <View>
      <HomeLink title={label('all_outlets', 'All outlets')} onPress={() => navigation.navigate(storeList)} />
      {isLoggedIn && (
        <HomeLink
          title={label('manage_address', 'Manage addresses')}
          onPress={() => navigation.navigate('manage-address-screen')}
        />
      )}
      {languages.length > 1 && (
        <HomeLink
          title={label('select_language', 'Select a language')}
          onPress={() => dispatch(toggleLanguageSelectionModal(true))}
        />
      )}
      <HomeLink title={label('help', 'Help')} onPress={() => navigation.navigate('help-screen')} />
    </View>
  );
};

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderTopWidth: 1,
    borderTopColor: appColors.crgba01,
  },
});
