import { useAppSelector } from '@/store/hooks';
import { selectIsClubMember } from '@/store/slices/userState';
import { PurchasedMembership } from '../components/club/PurchasedMembership';
import { PurchaseMembership } from '../components/club/PurchaseMembership';

/** The club: its plans for guests, and what it has brought for members. */
export const Membership = () => (useAppSelector(selectIsClubMember) ? <PurchasedMembership /> : <PurchaseMembership />);
