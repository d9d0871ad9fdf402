import type { Amount, ServerId } from './values';

export interface CustomerRecord {
  id: ServerId;
  name?: string | null;
  email?: string | null;
  /** Without the calling code. */
  mobile_number?: string;
  /** Despite its name, a calling code such as "+91". */
  country_code?: string;
  date_of_birth?: string | null;
  /** Points that the guest received for signing up. */
  reward_points?: Amount | null;
}

export interface FaqEntry {
  id?: ServerId;
  question: string;
  answer: string;
}

export interface ClubMembershipTier {
  id: ServerId;
  club_membership_id: ServerId;
  price: Amount;
  compare_price?: Amount | null;
  /** In months. */
  period: Amount;
}

export interface ClubMembership {
  /** The club's logo, shown next to membership prices. */
  image_url?: string | null;
  club_membership_tiers?: ClubMembershipTier[];
}

export interface MembershipBenefit {
  key: string;
  title: string;
  description: string;
}

/** The club membership that the guest can buy or has bought, and what they have saved with it. */
export interface UserMembershipData {
  club_membership?: ClubMembership | null;
  statements?: MembershipBenefit[];
  faqs?: FaqEntry[];
  days_until_expiry?: Amount | null;
  total_savings?: Amount | null;
  used_days?: Amount | null;
}

export interface UserRewardPointsData {
  customer_total_reward_point?: Amount;
  /** The points that expire next, on `closest_expiration_date`. */
  expiration_points?: Amount | null;
  closest_expiration_date?: string | null;
}

export interface RewardPointsLogEntry {
  /** "signup", "expired" or "redeemed". With any other type, the guest has earned the points. */
  type: string;
  points: Amount;
  balance?: Amount;
  created_at?: string;
  expiration_date?: string | null;
  /** Set if the points belong to a bill payment. Otherwise, `order_label` is the order's number. */
  verification_code?: string | null;
  order_label?: string | null;
}

export type RewardsStatement = { [date: string]: RewardPointsLogEntry[] };
