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

/** Shows guests without a membership that a dish is only for members, or cheaper for them. */
export const MembershipBanner = ({ foodItem }: { foodItem: MenuItemView }) => {
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const isMember = useAppSelector(selectIsClubMember);
  const hasClub = useAppSelector((state) => Boolean(selectUserMembershipData(state).club_membership));
  const [isNoticeVisible, setIsNoticeVisible] = useState(false);

  const { membership_price: memberPrice } = foodItem;
  const isExclusive = Number(foodItem.is_exclusive) === 1;
  // For an exclusive dish, `null` hides the banner, but a missing price doesn't.
  const isOnlyForMembers = isExclusive && memberPrice !== null;
  const hasMemberPrice = hasClub && memberPrice !== null && memberPrice !== undefined;
  if (isMember || (!isOnlyForMembers && !hasMemberPrice)) return null;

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
          <Words>Item exclusively for </Words>
        ) : (
          <>
            {Number(memberPrice) === 0 ? (
              <Words color={appColors.c00a03e}>Free</Words>
            ) : (
              <Words color={brandColor}>{`${symbol}${Number(memberPrice)}`}</Words>
            )}
            <Words> Exclusively for </Words>
          </>
        )}
        <ClubLogo size={15} />
        <Words>{isOnlyForMembers ? ' users ' : ' Users '}</Words>
        <InfoSvg size={12} fill={brandColor} />
      </AppTouchable>
      <MemberExclusiveInfoModal
        isVisible={isNoticeVisible}
        onClose={() => setIsNoticeVisible(false)}
        is_exclusive={isExclusive}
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
