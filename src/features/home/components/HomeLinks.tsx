import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLanguageSelectionModal } from '@/store/setters/modals';
import { selectBrandColor, selectLanguageList, selectOutletList } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { HomeCard } from './HomeCard';
import { linkIcons } from './homeIcons';

/** With more cities than this the guest looks for the city first. */
const CITIES_IN_ONE_LIST = 3;

interface HomeLinkProps {
  kind: keyof typeof linkIcons;
  title: string;
  onPress: () => void;
}

const HomeLink = ({ kind, title, onPress }: HomeLinkProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const Icon = linkIcons[kind];
  return (
    <AppTouchable
      role="link"
      isDimming
      hitSlop={0}
      onPress={onPress}
      style={[styles.link, kind !== 'outlets' && styles.divided]}
    >
      <Icon fill={brandColor} />
      <AppText color={appColors.crgba087} style={styles.title}>
        {title}
      </AppText>
      <ForwardArrowSvg fill={appColors.c898989} width={7} height={12} />
    </AppTouchable>
  );
};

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
    <HomeCard>
      <HomeLink
        kind="outlets"
        title={label('all_outlets', 'All outlets')}
        onPress={() => navigation.navigate(storeList)}
      />
      {isLoggedIn && (
        <HomeLink
          kind="addresses"
          title={label('manage_address', 'Manage addresses')}
          onPress={() => navigation.navigate('manage-address-screen')}
        />
      )}
      {languages.length > 1 && (
        <HomeLink
          kind="language"
          title={label('select_language', 'Select a language')}
          onPress={() => dispatch(toggleLanguageSelectionModal(true))}
        />
      )}
      <HomeLink kind="help" title={label('help', 'Help')} onPress={() => navigation.navigate('help-screen')} />
    </HomeCard>
  );
};

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 52, marginHorizontal: 16 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appColors.crgba02 },
  title: { flex: 1 },
});
