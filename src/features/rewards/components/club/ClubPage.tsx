import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { fetchMembershipData } from '@/features/account/actions/fetchMembershipData';
import { useAwaitedPass } from '@/features/payments/components/useAwaitedPass';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectAuthToken, selectUserMembershipData } from '@/store/slices/userState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { Faq } from '../faq/Faq';
import { FreshPart } from '../FreshPart';
import { useFreshPage } from '../useFreshPage';
import { MembershipStatement } from './MembershipStatement';
import { ProHeaderCard } from './ProHeaderCard';
import { ProMembershipLoader } from './ProMembershipLoader';

const FAQS_SHOWN = 5;
/** The height of a few of them. */
const BENEFITS = 300;

interface ClubPageProps {
  onBack: () => void;
  /** Above the benefits. */
  children?: ReactNode;
  /** Stands still below the content. */
  footer?: ReactNode;
  /** Without questions there is no card for them, unless it always stands. */
  hasEmptyFaqs: boolean;
  faqStyle?: StyleProp<ViewStyle>;
}

/** What the club offers, for those who are in it and those who may join. */
export const ClubPage = ({ onBack, children, footer, hasEmptyFaqs, faqStyle }: ClubPageProps) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const token = useAppSelector(selectAuthToken);
  const isFocused = useIsFocused();
  // What an earlier payment has left behind would be taken for the next one's. While the ways to pay lie above this page,
  // that one may be under way.
  useEffect(() => {
    if (!isFocused) return;
    dispatch(clearPaymentState());
    dispatch(clearCheckOrderStatusState());
  }, [isFocused, token, dispatch]);
  const { statements, faqs } = useAppSelector(selectUserMembershipData);
  const page = useFreshPage({
    load: () => dispatch(fetchMembershipData()),
    isKnown: statements !== undefined,
  });
  useAwaitedPass('club', () => dispatch(fetchMembershipData()));
  if (page.isCovered)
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
      footer={!page.isPending && !page.isMissing && footer}
      contentStyle={styles.content}
    >
      {children}
      <AppText role="heading" aria-level={2} type="bold" size={18}>
        {label('pro_membership_benefits', 'Pro membership benefits')}
      </AppText>
      <FreshPart page={page} room={BENEFITS}>
        {statements?.map((item) => (
          <MembershipStatement key={item.key} item={item} />
        ))}
      </FreshPart>
      {faqs && (hasEmptyFaqs || faqs.length > 0) && (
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
