import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectIsClubMember, selectUserMembershipData } from '@/store/slices/userState';
import { ProSvg } from '@/ui/icons/brandIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

/** Leads guests who are no members to the outlet's club, if it has one. */
export const ProCard = () => {
  const navigation = useNavigation();
  const brandColor = useAppSelector(selectBrandColor);
  const isOffered = useAppSelector(
    (state) => Boolean(selectUserMembershipData(state)?.club_membership) && !selectIsClubMember(state),
  );
  const theme = useAppSelector((state) => state.offersBannersState.immersiveBanners?.[0]?.top_bar_theme);
  if (!isOffered) return null;
  return (
    <AppTouchable hitSlop={0} onPress={() => navigation.navigate('membership')} style={styles.touch}>
      <View>
        <View
          style={[styles.card, styles.shadow, { backgroundColor: theme === 'light' ? appColors.cfff : appColors.c000 }]}
        />
        <View style={[styles.card, { backgroundColor: brandColor }]}>
          <ProSvg />
        </View>
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  touch: { height: 44, paddingHorizontal: 6, justifyContent: 'center' },
  card: {
    width: dimensions.fullWidth * 0.1282,
    height: 30,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shadow: { position: 'absolute', left: 3, top: 3 },
});
