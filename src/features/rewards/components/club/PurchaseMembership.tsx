import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ClubMembershipTier } from '@/constants/records/customer';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLoginModal } from '@/store/setters/modals';
import {
  setIsClubMembershipFlow,
  setIsDineInBillPaymentFlow,
  setMembershipIdTierAndPrice,
} from '@/store/setters/payments';
import { selectAuthToken, selectUserMembershipData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { BottomButton } from '../BottomButton';
import { ClubPage } from './ClubPage';
import { MembershipPlanPicker } from './MembershipPlanPicker';

const startPurchase =
  (tier?: ClubMembershipTier): AppThunk =>
  (dispatch) => {
    // Passing false also ends all other payment flows.
    dispatch(setIsDineInBillPaymentFlow(false));
    dispatch(setIsClubMembershipFlow(true));
    if (!tier) return;
    const { id, club_membership_id, price } = tier;
    dispatch(
      setMembershipIdTierAndPrice({
        club_membership_tier_id: id,
        club_membership_id,
        club_membership_price: price,
      }),
    );
  };

/** If a plan is free, the button shows its regular price. */
const priceOnButton = ({ price, compare_price: regularPrice }: ClubMembershipTier) => {
  const isFree = !Number(price);
  return isFree ? (regularPrice ?? '') : price;
};

/** The club page for guests who aren't members, with a button to buy a plan. */
export const PurchaseMembership = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  const token = useAppSelector(selectAuthToken);
  const tiers = useAppSelector(selectUserMembershipData).club_membership?.club_membership_tiers;
  const [chosenId, setChosenId] = useState<ServerId>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  // Look the plan up by id, because it may have been reloaded since the guest chose it.
  const tier = tiers?.find(({ id }) => id === chosenId) ?? tiers?.[0];

  const buy = () => {
    if (!token) {
      dispatch(toggleLoginModal({ isVisible: true }));
      return;
    }
    dispatch(startPurchase(tier));
    if (tier) navigation.navigate('payment-option-screen', { clubMemberShipAmount: tier.price || 0 });
  };
  const buyText = tier ? `BUY @ ₹ ${priceOnButton(tier)}` : 'BUY @';
  return (
    <ClubPage
      onBack={goBack}
      showsEmptyFaqs={false}
      faqStyle={styles.faqs}
      footer={
        isPickerOpen ? (
          <BottomButton
            isBuying
            style={styles.bar}
            text={token ? buyText : label('login_to_purchase', 'Login to Purchase')}
            onPress={buy}
          >
            <MembershipPlanPicker options={tiers} selectedOption={tier} onSelect={({ id }) => setChosenId(id)} />
          </BottomButton>
        ) : (
          <BottomButton
            style={styles.bar}
            text={label('become_pro', 'BECOME PRO')}
            onPress={() => setIsPickerOpen(true)}
          />
        )
      }
    />
  );
};

const styles = StyleSheet.create({
  faqs: { marginTop: 0, marginHorizontal: 0 },
  bar: { position: 'relative' },
});
