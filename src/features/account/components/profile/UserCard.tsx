import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLoginNextScreen, toggleUpdateModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectIsClubMember, selectUserData } from '@/store/slices/userState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { MembershipBadge } from './MembershipBadge';

export const UserCard = () => {
  const route = useRoute();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const customer = useAppSelector(selectUserData);
  const isMember = useAppSelector(selectIsClubMember);

  const edit = () => {
    dispatch(setLoginNextScreen(route.name));
    dispatch(toggleUpdateModal(true));
  };

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AppText role="heading" aria-level={2} size={16} type="bold" color={appColors.crgba087} style={styles.name}>
          {customer?.name || customer?.mobile_number || label('user', 'User')}
        </AppText>
        <AppTouchable isDimming onPress={edit}>
          <AppText uppercase type="engsemibold" color={brandColor}>
            {label('edit')}
          </AppText>
        </AppTouchable>
      </View>
      {customer && (
        <AppText isNumericValue uppercase size={12} color={appColors.crgba062}>
          {`${customer.country_code ?? ''}${customer.mobile_number ?? ''}`}
        </AppText>
      )}
      {isMember && <MembershipBadge />}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 16,
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  name: { flex: 1, minWidth: 0 },
});
