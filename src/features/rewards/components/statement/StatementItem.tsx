import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import type { RewardPointsLogEntry } from '@/constants/records/customer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { ifKnown } from '@/ui/text/ifKnown';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { cashbackEntryTexts } from '../../rules/cashbackEntryTexts';

const Entry = ({ entry }: { entry: RewardPointsLogEntry }) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const { title, subtitle, sign } = cashbackEntryTexts(entry, label);
  return (
    <View style={styles.entry}>
      <View style={styles.words}>
        <AppText color={appColors.crgba087}>{setFirstCharacterCapital(title)}</AppText>
        <AppText size={12} color={appColors.cgray}>
          {setFirstCharacterCapital(subtitle)}
        </AppText>
      </View>
      <AppText
        type="engsemibold"
        isNumericValue
        numberOfLines={1}
        adjustsFontSizeToFit
        color={sign === '+' ? appColors.c03bf00 : appColors.cred}
        style={styles.change}
      >
        {ifKnown`${sign} ${symbol}${entry.points}`}
      </AppText>
      <AppText type="engsemibold" isNumericValue numberOfLines={1} adjustsFontSizeToFit style={styles.balance}>
        {ifKnown`${symbol}${numberFixed(entry.balance)}`}
      </AppText>
    </View>
  );
};

interface StatementItemProps {
  /** For example, "2026-12-23". */
  day: string;
  /** Newest first. */
  entries: RewardPointsLogEntry[];
}

/** Shows how the guest's cashback changed on one day. */
export const StatementItem = ({ day, entries }: StatementItemProps) => (
  <View style={styles.item}>
    <View style={styles.day}>
      <AppText role="heading" aria-level={2} size={10} color={appColors.crgba087}>
        {dayjs(day).format('DD MMMM YYYY')}
      </AppText>
    </View>
    {entries.map((entry, index) => (
      <View key={index} style={index > 0 && styles.line}>
        <Entry entry={entry} />
      </View>
    ))}
  </View>
);

export const columns = StyleSheet.create({ change: { width: '25%' }, balance: { width: '22%' } });

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1, borderBottomColor: appColors.ce7e7e7 },
  day: { paddingVertical: 8, paddingHorizontal: 15, backgroundColor: appColors.cf3f3f3 },
  line: { borderTopWidth: 1, borderTopColor: appColors.ce7e7e7 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 15 },
  words: { flex: 1, gap: 3 },
  change: { ...columns.change, textAlign: 'right' },
  balance: { ...columns.balance, textAlign: 'right' },
});
