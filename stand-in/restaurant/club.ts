import type { UserMembershipData } from '../../src/constants/records/customer.ts';

/** What the club offers; the guest is no member yet. */
export const club: UserMembershipData = {
  club_membership: {
    image_url: '/pictures/honey/honey.svg',
    club_membership_tiers: [
      { id: 1, club_membership_id: 1, price: 149, compare_price: 199, period: 3 },
      { id: 2, club_membership_id: 1, price: 399, compare_price: 799, period: 12 },
    ],
  },
  statements: [
    { key: 'prices', title: "Members' prices", description: 'On the dishes that regulars order most' },
    { key: 'dishes', title: 'Secret dishes', description: 'A few things that only members can see and order' },
  ],
  faqs: [
    {
      id: 1,
      question: 'Where does my membership count?',
      answer: 'At every Grubvella, and for delivery, takeaway and dine-in alike.',
    },
    { id: 2, question: 'Does it renew itself?', answer: 'No. It simply ends, and we tell you a week before.' },
  ],
  days_until_expiry: null,
  total_savings: 0,
  used_days: 0,
};
