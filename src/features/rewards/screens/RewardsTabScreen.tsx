import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { FreshPart } from '../components/FreshPart';
import { LoyaltySkeleton } from '../components/loyalty/LoyaltySkeleton';
import { useLoyaltyPage } from '../components/loyalty/useLoyaltyPage';
import { RewardsPointsScreen } from '../components/rewards-tab/RewardsPointsScreen';
import { RewardsTabEarnCard } from '../components/rewards-tab/RewardsTabEarnCard';
import { RewardsTabUseCard } from '../components/rewards-tab/RewardsTabUseCard';
import { BALANCE_ROOM, RewardsTabBalanceCard, RewardsTabLoginCard } from '../components/rewards-tab/TopCards';
import { WelcomeBonusCard } from '../components/rewards-tab/WelcomeBonusCard';

/** The cashback programme as links and messages open it. What the guest has chosen here outlasts their next visit. */
export const RewardsTabScreen = () => {
  const isFocused = useIsFocused();
  const page = useLoyaltyPage();
  const [activeMode, setActiveMode] = useState(useAppSelector(selectSelectedOrderingMode)?.id);
  return (
    <ScreenFrame isScrolling={false} testID="rewards_content">
      <View style={styles.top}>
        <RewardsTabLoginCard />
        <FreshPart page={page} room={BALANCE_ROOM}>
          <RewardsTabBalanceCard />
        </FreshPart>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={styles.content}>
        <WelcomeBonusCard />
        <RewardsTabEarnCard />
        <RewardsTabUseCard activeMode={activeMode} setActiveMode={setActiveMode} />
        {isFocused && <RewardsPointsScreen />}
      </ScrollView>
      {page.isCovered && (
        <ScrollView scrollEnabled={false} style={styles.cover}>
          <LoyaltySkeleton />
        </ScrollView>
      )}
    </ScreenFrame>
  );
};

/** The cards slide under the lower edge of the one that stands still. */
const OVERLAP = 30;

const styles = StyleSheet.create({
  top: { zIndex: 1, backgroundColor: appColors.cfff },
  scroll: { flex: 1, marginTop: -OVERLAP },
  content: { gap: 20, paddingTop: OVERLAP + 16, paddingHorizontal: 15, paddingBottom: 30 },
  cover: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: appColors.cfff },
});
