import type { Amount, ServerId } from './values';

export interface CustomerRecord {
  id: ServerId;
  name?: string | null;
  email?: string | null;
  /** Without the calling code. */
  mobile_number?: string;
  /** The calling code, such as "+91". */
  country_code?: string;
  date_of_birth?: string | null;
  /** Credited when the guest signed up. */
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
  /** Months. */
  period: Amount;
}

export interface ClubMembership {
  /** Shown beside member prices. */
  image_url?: string | null;
  club_membership_tiers?: ClubMembershipTier[];
}

export interface MembershipBenefit {
  key: string;
  title: string;
  description: string;
}

/** Club membership of the selected outlet: what it offers and how far the guest has used it. */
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
  /** "signup", "expired", "redeemed"; anything else was earned. */
  type: string;
  points: Amount;
  balance?: Amount;
  created_at?: string;
  expiration_date?: string | null;
  /** Set when the points belong to a bill payment; else `order_label` names the order. */
  verification_code?: string | null;
  order_label?: string | null;
}

export type RewardsStatement = { [date: string]: RewardPointsLogEntry[] };
