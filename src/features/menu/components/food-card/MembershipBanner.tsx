import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsClubMember, selectUserMembershipData } from '@/store/slices/userState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { InfoSvg } from '../menuIcons';
import { ClubLogo } from './ClubLogo';
import { MemberExclusiveInfoModal } from './MemberExclusiveInfoModal';

const Words = ({ children, color = appColors.crgba087 }: { children: string; color?: string }) => (
  <AppText size={11} color={color}>
    {children}
  </AppText>
);

const MemberPrice = ({ price }: { price: MenuItemView['membership_price'] }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const amount = Number(price);
  return amount === 0 ? (
    <Words color={appColors.c00a03e}>Free</Words>
  ) : (
    <Words color={brandColor}>{`${symbol}${amount}`}</Words>
  );
};

/** Shows guests without a membership that a dish is only for members, or cheaper for them. */
export const MembershipBanner = ({ foodItem }: { foodItem: MenuItemView }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const isMember = useAppSelector(selectIsClubMember);
  const hasClub = useAppSelector((state) => Boolean(selectUserMembershipData(state).club_membership));
  const [isNoticeVisible, setIsNoticeVisible] = useState(false);

  const { is_exclusive, membership_price: memberPrice } = foodItem;
  if (isMember || memberPrice === null) return null;
  // The banner of an exclusive dish doesn't show the member price, so that price may be missing.
  const isOnlyForMembers = Number(is_exclusive) === 1;
  const isCheaperForMembers = hasClub && memberPrice !== undefined;
  if (!isOnlyForMembers && !isCheaperForMembers) return null;

  return (
    <>
      <AppTouchable
        isDimming
        hitSlop={4}
        onPress={() => setIsNoticeVisible(true)}
        style={[
          styles.banner,
          { borderColor: brandColor, backgroundColor: getBrandColorWithOpacity(0.06, brandColor) },
        ]}
      >
        {isOnlyForMembers ? (
          <>
            <Words>Item exclusively for </Words>
            <ClubLogo size={15} />
            <Words> users </Words>
          </>
        ) : (
          <>
            <MemberPrice price={memberPrice} />
            <Words> Exclusively for </Words>
            <ClubLogo size={15} />
            <Words> Users </Words>
          </>
        )}
        <InfoSvg size={12} fill={brandColor} />
      </AppTouchable>
      <MemberExclusiveInfoModal
        isVisible={isNoticeVisible}
        onClose={() => setIsNoticeVisible(false)}
        is_exclusive={isOnlyForMembers}
      />
    </>
  );
};

const styles = StyleSheet.create({
  banner: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 12,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 8,
  },
});
