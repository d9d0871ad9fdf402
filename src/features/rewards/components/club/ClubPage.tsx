import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { usePollForPass } from '@/features/payments/components/usePollForPass';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectAuthToken, selectUserMembershipData } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { Faq } from '../faq/Faq';
import { LoadableSection } from '../LoadableSection';
import { useLoadOnVisit } from '../useLoadOnVisit';
import { MembershipStatement } from './MembershipStatement';
import { ProHeaderCard } from './ProHeaderCard';
import { ProMembershipLoader } from './ProMembershipLoader';

const FAQS_SHOWN = 5;
/** Space for a few benefits, until they have loaded. */
const BENEFITS_HEIGHT = 300;

interface ClubPageProps {
  onBack: () => void;
  /** Shown above the benefits. */
  children?: ReactNode;
  /** Stays at the bottom of the screen. */
  footer?: ReactNode;
  /** Whether to show the FAQ card even if there are no questions. */
  showsEmptyFaqs: boolean;
  faqStyle?: StyleProp<ViewStyle>;
}

/** The parts of the club page that members and other guests both see. */
export const ClubPage = ({ onBack, children, footer, showsEmptyFaqs, faqStyle }: ClubPageProps) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const token = useAppSelector(selectAuthToken);
  const isFocused = useIsFocused();
  // Clear the previous payment, so that the next one doesn't use its data. Don't do this while the payment screen
  // covers this page, because a payment may be in progress.
  useEffect(() => {
    if (!isFocused) return;
    dispatch(clearPaymentState());
    dispatch(clearCheckOrderStatusState());
  }, [isFocused, token, dispatch]);
  const { statements, faqs } = useAppSelector(selectUserMembershipData);
  const page = useLoadOnVisit({
    load: () => dispatch(fetchMembershipData()),
    isKnown: statements !== undefined,
  });
  usePollForPass('club', () => dispatch(fetchMembershipData()));
  if (page.needsSkeleton)
    return (
      <ScreenFrame>
        <ProMembershipLoader />
      </ScreenFrame>
    );
  return (
    <ScreenFrame
      header={
        <>
          <DrawerScreensHeader title="Membership" onBack={onBack} />
          <ProHeaderCard />
        </>
      }
      footer={page.content === 'ready' && footer}
      contentStyle={styles.content}
    >
      {children}
      <AppText role="heading" aria-level={2} type="bold" size={18}>
        {label('pro_membership_benefits', 'Pro membership benefits')}
      </AppText>
      <LoadableSection page={page} minHeight={BENEFITS_HEIGHT}>
        {statements?.map((item) => (
          <MembershipStatement key={item.key} item={item} />
        ))}
      </LoadableSection>
      {faqs && (showsEmptyFaqs || faqs.length > 0) && (
        <Faq
          data={faqs.slice(0, FAQS_SHOWN)}
          style={faqStyle}
          onPress={() => navigation.navigate('faq-detail', { membership: true })}
        />
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 4, paddingHorizontal: 15, paddingBottom: 100 },
});
