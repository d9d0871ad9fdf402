import { ScrollView, StyleSheet, View } from 'react-native';
import type { NewOutlet } from '@/constants/records/outlet';
import { openInMaps, openPhone } from '@/features/outlets/actions/contactLinks';
import { postalLine } from '@/features/outlets/rules/outletTexts';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { LocationMarkerSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { SectionTitle } from './SectionTitle';

const TextButton = ({ text, onPress }: { text: string; onPress: () => void }) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable isDimming hitSlop={0} onPress={onPress} style={styles.button}>
      <AppText size={12} type="engsemibold" uppercase color={brandColor} style={styles.underlined}>
        {text}
      </AppText>
    </AppTouchable>
  );
};

const NewlyLaunchedStoreCard = ({ store, width }: { store: NewOutlet; width: number }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { contact_number: number } = store;
  return (
    <View style={[styles.card, { width }]}>
      <View style={styles.row}>
        <LocationMarkerSvg fill={brandColor} width={10} height={12} />
        <AppText size={14} type="bold" color={appColors.c293142} numberOfLines={1} style={styles.title}>
          {`${store.city} • ${store.name} Store`}
        </AppText>
      </View>
      <AppText size={12} lineHeight={18} color={appColors.crgba062} numberOfLines={3}>
        {postalLine(store)}
      </AppText>
      <View style={styles.buttons}>
        {!!number && <TextButton text={label('call_store', 'CALL STORE')} onPress={() => openPhone(number)} />}
        <TextButton text={label('get_directions', 'Get directions')} onPress={() => openInMaps(store)} />
      </View>
    </View>
  );
};

export const HomeScreenNewlyLaunchedStores = () => {
  const label = useLabel();
  const isShown = useAppSelector((state) => state.applicationState.isShowNewOutletBanner);
  const newOutlets = useAppSelector((state) => state.applicationState.newAddedOutletList);
  const stores = (newOutlets ?? []).filter((store) => store.city && store.name && postalLine(store));
  if (!isShown || stores.length === 0) return null;
  const width = stores.length === 1 ? dimensions.fullWidth - 32 : 271;
  return (
    <View style={styles.section}>
      <SectionTitle>{label('newlylaunchedstore', 'Newly Launched Stores')}</SectionTitle>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
        {stores.map((store) => (
          <NewlyLaunchedStoreCard key={store.id} store={store} width={width} />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { marginBottom: 24 },
  list: { gap: 8, paddingHorizontal: 16 },
  card: {
    gap: 6,
    paddingHorizontal: 14,
    paddingTop: 14,
    borderRadius: 12,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    backgroundColor: appColors.cfff,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 'auto' },
  button: { minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
