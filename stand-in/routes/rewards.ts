import { lookUp, route } from '../route.ts';
import { cashbackFaqs, faqsIn } from '../rewards/faqs.ts';
import { membershipOf } from '../rewards/membership.ts';
import { pointsInfoOf, statementOf } from '../rewards/points.ts';

export const rewardRoutes = [
  route('fetch_user_reward_points', ({ state }) => ({ customer_points_info: pointsInfoOf(state, state.guest) }), {
    needsLogin: true,
  }),
  route(
    'fetchRewardsPointsStatement',
    ({ state }, { query }) => ({
      customer_points: statementOf(state, state.guest, query.start_date, query.end_date),
    }),
    { query: { start_date: /^\d{4}-\d\d-\d\d$/, end_date: /^\d{4}-\d\d-\d\d$/ }, needsLogin: true },
  ),
  route('fetch_rewards_points_faqs', ({ state }, { ids, language }) => {
    lookUp(state.outlets, ids.outletId, 'outlet');
    return { faqs: faqsIn(language, cashbackFaqs) };
  }),
  route('getMemershipDetails', (world, { ids, language }) => {
    lookUp(world.state.outlets, ids.outletId, 'outlet');
    return membershipOf(world, language);
  }),
];
