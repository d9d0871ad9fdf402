import { useAppSelector } from '@/store/hooks';
import { selectIsClubMember } from '@/store/slices/userState';
import { PurchasedMembership } from '../components/club/PurchasedMembership';
import { PurchaseMembership } from '../components/club/PurchaseMembership';

/** Shows members their savings, and offers the club's plans to all other guests. */
export const Membership = () => (useAppSelector(selectIsClubMember) ? <PurchasedMembership /> : <PurchaseMembership />);
