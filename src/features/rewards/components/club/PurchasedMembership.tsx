import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppSelector } from '@/store/hooks';
import { selectUserMembershipData } from '@/store/slices/userState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { ClubPage } from './ClubPage';

const Status = () => {
  const label = useLabel();
  const { days_until_expiry } = useAppSelector(selectUserMembershipData);
  // `NaN` for new members, and until the membership has loaded.
  const daysLeft = Number.parseInt(String(days_until_expiry), 10);
  const endDate = daysLeft >= 0 ? dayjs().add(daysLeft, 'day').format('DD MMM, YYYY') : undefined;
  return (
    <View style={styles.status}>
      <View style={styles.badge}>
        <AppText type="bold" size={12} color={appColors.c1AAF65}>
          {label('active', 'ACTIVE')}
        </AppText>
      </View>
      <View style={styles.words}>
        <AppText type="engsemibold" size={16}>
          {label('membership_active', 'Membership active')}
        </AppText>
        {endDate && <AppText size={12}>{`${label('valid_till', 'Valid till')} ${endDate}`}</AppText>}
      </View>
    </View>
  );
};

const Savings = () => {
  const label = useLabel();
  const { total_savings: savings, used_days } = useAppSelector(selectUserMembershipData);
  if (!(Number(savings) > 0)) return null;
  return (
    <View style={styles.savings}>
      <AppText type="bold" size={42} isNumericValue numberOfLines={1} adjustsFontSizeToFit color={appColors.cfff}>
        {`₹${savings}`}
      </AppText>
      <AppText size={16} color={appColors.cfff} style={styles.words}>
        {`${label('saved_in', 'Saved in')} ${used_days ?? ''}`}
      </AppText>
    </View>
  );
};

/** The club page for members, with their expiry date and savings. */
export const PurchasedMembership = () => (
  <ClubPage showsEmptyFaqs onBack={() => resetNavigationStack({ screenName: 'home', params: { screen: 'home' } })}>
    <Status />
    <Savings />
  </ClubPage>
);

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderWidth: 1.5,
    borderRadius: 5,
    borderColor: appColors.c1AAF65,
    backgroundColor: 'rgba(26, 175, 101, 0.1)',
  },
  words: { flex: 1, gap: 2 },
  savings: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 18,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.c1AAF65,
  },
});
