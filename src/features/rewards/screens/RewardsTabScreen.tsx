import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { LoadableSection } from '../components/LoadableSection';
import { LoyaltySkeleton } from '../components/loyalty/LoyaltySkeleton';
import { useLoyaltyPage } from '../components/loyalty/useLoyaltyPage';
import { RewardsPointsScreen } from '../components/rewards-tab/RewardsPointsScreen';
import { RewardsTabEarnCard } from '../components/rewards-tab/RewardsTabEarnCard';
import { RewardsTabUseCard } from '../components/rewards-tab/RewardsTabUseCard';
import { BALANCE_HEIGHT, RewardsTabBalanceCard, RewardsTabLoginCard } from '../components/rewards-tab/TopCards';
import { WelcomeBonusCard } from '../components/rewards-tab/WelcomeBonusCard';

/** Explains the cashback programme. Opened by links and push messages. */
export const RewardsTabScreen = () => {
  const isFocused = useIsFocused();
  const page = useLoyaltyPage();
  const selectedMode = useAppSelector(selectSelectedOrderingMode);
  const [activeMode, setActiveMode] = useState(selectedMode?.id);
  return (
    <ScreenFrame isScrolling={false} testID="rewards_content">
      <View style={styles.top}>
        <RewardsTabLoginCard />
        <LoadableSection page={page} minHeight={BALANCE_HEIGHT}>
          <RewardsTabBalanceCard />
        </LoadableSection>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={styles.content}>
        <WelcomeBonusCard />
        <RewardsTabEarnCard />
        <RewardsTabUseCard activeMode={activeMode} setActiveMode={setActiveMode} />
        {/* Mounted again on every visit, so that all answers are closed. */}
        {isFocused && <RewardsPointsScreen />}
      </ScrollView>
      {page.needsSkeleton && (
        <ScrollView scrollEnabled={false} style={styles.cover}>
          <LoyaltySkeleton />
        </ScrollView>
      )}
    </ScreenFrame>
  );
};

/** How far the scrolling cards reach under the fixed card at the top. */
const OVERLAP = 30;

const styles = StyleSheet.create({
  top: { zIndex: 1, backgroundColor: appColors.cfff },
  scroll: { flex: 1, marginTop: -OVERLAP },
  content: { gap: 20, paddingTop: OVERLAP + 16, paddingHorizontal: 15, paddingBottom: 30 },
  cover: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: appColors.cfff },
});
