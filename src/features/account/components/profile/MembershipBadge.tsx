import { useNavigation } from '@react-navigation/native';
import { colord } from 'colord';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Shows that the guest is a club member, and links to the membership page. */
export const MembershipBadge = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const { width } = useWindowDimensions();
  const brandColor = useAppSelector(selectBrandColor);
  const shadowColor = colord(brandColor).isDark() ? appColors.cc2c2c2 : appColors.c000;
  return (
    <AppTouchable
      role="link"
      isDimming
      hitSlop={8}
      onPress={() => navigation.navigate('membership')}
      style={[
        styles.badge,
        { width: width * 0.35, backgroundColor: brandColor, boxShadow: `5px 5px 0 ${shadowColor}` },
      ]}
    >
      <AppText uppercase size={12} color={appColors.cfff}>
        {`${label('you_are_pro', 'You’re')} `}
        <AppText uppercase size={12} type="black" color={appColors.cfff}>
          {label('pro', 'PRO')}
        </AppText>
      </AppText>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', minHeight: 32, borderRadius: 5, marginBottom: 5 },
});
