import { StyleSheet, View } from 'react-native';
import type { ClubMembershipTier } from '@/constants/records/customer';
import type { Amount } from '@/constants/records/values';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { ifKnown } from '@/ui/text/ifKnown';
import { appColors } from '@/ui/tokens/colors';
import { isNonZero } from '../../rules/amounts';

const wholeRupees = (price: Amount | null | undefined) => (price == null ? '' : ifKnown`₹${Math.round(Number(price))}`);

interface PlanProps {
  tier: ClubMembershipTier;
  isChosen: boolean;
  onPress: () => void;
}

const Plan = ({ tier: { price, compare_price, period }, isChosen, onPress }: PlanProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable role="radio" aria-checked={isChosen} isDimming hitSlop={0} onPress={onPress} style={styles.plan}>
      <View style={[styles.ring, isChosen && { borderColor: brandColor }]}>
        {isChosen && <View style={[styles.dot, { backgroundColor: brandColor }]} />}
      </View>
      <AppText type="bold" size={20} isNumericValue>
        {wholeRupees(price)}
      </AppText>
      {isNonZero(compare_price) && (
        <AppText size={12} isNumericValue color="#888888" style={styles.struck}>
          {wholeRupees(compare_price)}
        </AppText>
      )}
      <AppText size={12} numberOfLines={1}>{ifKnown`${period} months`}</AppText>
    </AppTouchable>
  );
};

interface MembershipPlanPickerProps {
  options?: ClubMembershipTier[];
  selectedOption?: ClubMembershipTier;
  onSelect: (tier: ClubMembershipTier) => void;
}

export const MembershipPlanPicker = ({ options = [], selectedOption, onSelect }: MembershipPlanPickerProps) => {
  if (options.length === 0) return null;
  return (
    <View role="radiogroup" style={styles.row}>
      {options.map((tier, index) => (
        <Plan
          key={tier.id ?? index}
          tier={tier}
          isChosen={tier.id === selectedOption?.id}
          onPress={() => onSelect(tier)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  plan: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: appColors.cDDDDDD,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  ring: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 4,
    borderWidth: 2,
    borderColor: appColors.cDDDDDD,
    borderRadius: 11,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  struck: { textDecorationLine: 'line-through' },
});
