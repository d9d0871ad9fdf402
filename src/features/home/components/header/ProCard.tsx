import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectImmersiveBanner } from '@/store/slices/offersBannersState';
import { selectIsClubMember, selectUserMembershipData } from '@/store/slices/userState';
import { ProSvg } from '@/ui/icons/brandIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { RaisedCard } from '../RaisedCard';

/** Opens the page of the outlet's club. Hidden for members, and if there is no club. */
export const ProCard = () => {
  const navigation = useNavigation();
  const isOffered = useAppSelector(
    (state) => Boolean(selectUserMembershipData(state)?.club_membership) && !selectIsClubMember(state),
  );
  const theme = useAppSelector((state) => selectImmersiveBanner(state)?.top_bar_theme);
  if (!isOffered) return null;
  return (
    <AppTouchable hitSlop={0} onPress={() => navigation.navigate('membership')} style={styles.touch}>
      <RaisedCard style={styles.card} shadowColor={theme === 'light' ? appColors.cfff : appColors.c000}>
        <ProSvg />
      </RaisedCard>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  touch: { height: 44, paddingHorizontal: 6, justifyContent: 'center' },
  card: { width: dimensions.fullWidth * 0.1282, height: 30, borderRadius: 4 },
});
