import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { LoadableSection } from '../components/LoadableSection';
import { Faq } from '../components/faq/Faq';
import { CashbackOrderingModeSelector } from '../components/loyalty/CashbackOrderingModeSelector';
import { EarnCashbackCard } from '../components/loyalty/EarnCashbackCard';
import { LoggedInHeader, LoggedOutHeader } from '../components/loyalty/LoyaltyHeaders';
import { LoyaltySkeleton } from '../components/loyalty/LoyaltySkeleton';
import { useLoyaltyPage } from '../components/loyalty/useLoyaltyPage';

const FAQS_SHOWN = 5;
const HEADER_HEIGHT = 178;

/** Shows the guest's cashback, and explains how to earn and use it. */
export const LoyaltyScreen = () => {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const page = useLoyaltyPage();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const faqs = useAppSelector((state) => state.userState.rewardsPointFaqs);
  const areFaqsLoading = useAppSelector((state) => state.userState.isFetchingRewardsPointFaqs);
  const [activeMode, setActiveMode] = useState(0);
  if (page.needsSkeleton)
    return (
      <ScreenFrame>
        <LoyaltySkeleton />
      </ScreenFrame>
    );
  return (
    <ScreenFrame header={<DrawerScreensHeader title="Loyalty" onBack={goBack} />} contentStyle={styles.content}>
      <LoadableSection page={page} minHeight={HEADER_HEIGHT}>
        {isLoggedIn ? <LoggedInHeader /> : <LoggedOutHeader />}
      </LoadableSection>
      <EarnCashbackCard />
      <CashbackOrderingModeSelector activeMode={activeMode} setActiveMode={setActiveMode} />
      <Faq
        data={faqs.slice(0, FAQS_SHOWN)}
        isLoading={areFaqsLoading && faqs.length === 0}
        style={styles.faqs}
        onPress={() => navigation.navigate('faq-detail', { membership: false })}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 16, paddingHorizontal: 15, paddingBottom: 120 },
  faqs: { marginTop: 0, marginHorizontal: 0 },
});
