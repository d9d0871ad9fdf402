import { RESTAURANT_ID } from '@/constants/buildSettings';
import type { RestaurantSettings } from '@/constants/records/outlet';
import { actionDispatcher } from '../actionDispatcher';
import { type ApplicationState, applicationState as reduce, initialState } from './applicationState';

const receive = (settings?: RestaurantSettings | null, state: Partial<ApplicationState> = {}) =>
  reduce({ ...initialState, ...state }, actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', settings));

const settings: RestaurantSettings = {
  restaurant_name: 'Tandoor House',
  outlets_count: 3,
  logo_height: 80,
  logo_intro_image_url: 'https://images.example/intro.png',
  brand_color_primary: '#123456',
  like_to_order: 'Hungry?',
  share_content: 'Try this',
  special_instruction_label: 'Less spicy',
  is_customer_email_required: true,
  is_customer_date_of_birth_required: 1,
  show_order_arriving_view: false,
  promo_consolidation: true,
  is_enabled_location_tracking: true,
  enable_reward_points_functionality: 1,
  reward_points_at_signup: 50,
  reward_point_expiration_duration: 90,
  signup_cashback: 20,
  cashback_settings: {
    earning_percentage: 5,
    ordering_mode_wise_redeemption_percentage: [{ restaurant_ordering_mode_id: 1, cashback_redeem_percentage: 10 }],
  },
  social_link_enabled: 1,
  social_links: [{ media_name: 'photos', link: 'https://photos.example' }],
  show_outlet_launch_banner: 1,
  recent_outlets: [{ id: 7, name: 'Harbour' }],
  show_enquiry_banner: 0,
  enquiry_banner_url: 'https://images.example/enquiry.png',
};

test.each<[string, RestaurantSettings, Partial<ApplicationState>]>([
  ['an empty colour falls back to the default', { brand_color_primary: '' }, { brandColor: initialState.brandColor }],
  [
    'missing cashback settings mean no cashback',
    {},
    { orderingModeWiseRedeemptionPercentage: null, earningPercentage: 0 },
  ],
  [
    'switches with the value 0 are off',
    { social_link_enabled: 0, show_outlet_launch_banner: 0 },
    { isSocialLinkEnabled: false, isShowNewOutletBanner: false },
  ],
  [
    'missing switches are on',
    {},
    { isSocialLinkEnabled: true, isShowNewOutletBanner: true, isShowEnquiryBanner: true },
  ],
  ['other missing values stay missing', {}, { isShowOrderArrivingView: undefined, newAddedOutletList: undefined }],
])('in the restaurant settings, %s', (_, given, expected) => {
  expect(receive(given)).toMatchObject(expected);
});

test.each([
  ['is limited to 50', 35, 35, 80, 80, 50],
  ['can be less than 50', 35, 35, 40, 40, 40],
  ['stays as the header measured it if the server sends the same one again', 80, 42, 80, 80, 42],
  ['defaults to 35 if it is missing', 80, 42, undefined, 35, 35],
  ['defaults to 35 if it is 0', 80, 42, 0, 35, 35],
])('the logo height %s', (_, mainLogoHeight, logoHeight, logo_height, expectedMain, expectedInUse) => {
  const state = receive({ logo_height }, { mainLogoHeight, logoHeight });
  expect([state.mainLogoHeight, state.logoHeight]).toEqual([expectedMain, expectedInUse]);
});

test('a failed request for the restaurant settings keeps the old ones', () => {
  const held = { ...receive(settings), logoHeight: 42, bottomTabBarHight: 86 };
  const expected = { ...held, areSettingsOutdated: true };
  expect(held.areSettingsOutdated).toBe(false);
  expect(receive(undefined, held)).toEqual(expected);
  expect(receive(null, held)).toEqual(expected);
});

test.each([
  [
    'an empty server address or restaurant id is not restored',
    { baseUrl: '', restaurantId: '' },
    { baseUrl: 'https://held.example/', restaurantId: RESTAURANT_ID },
  ],
  [
    'the stored server address and restaurant id are restored',
    { baseUrl: 'https://stored.example/', restaurantId: 7 },
    { baseUrl: 'https://stored.example/', restaurantId: 7 },
  ],
])('%s', (_, payload, expected) => {
  const held = { ...initialState, baseUrl: 'https://held.example/', restaurantId: 5 };
  const readBack = { type: 'persist/REHYDRATE', key: 'applicationState', payload };
  expect(reduce(held, readBack)).toMatchObject(expected);
});

test('the app keeps its labels and outlets if a response lacks them', () => {
  const outlet = { outlet_id: 1, name: 'Harbour' };
  const held: ApplicationState = { ...initialState, languageLabels: { cart: 'Basket' }, outletList: [outlet] };
  expect(reduce(held, actionDispatcher('FETCH_LANGUAGE_LABELS_COMPLETE')).languageLabels).toEqual({
    cart: 'Basket',
  });
  expect(reduce(held, actionDispatcher('FETCH_OUTLET_LIST_COMPLETE')).outletList).toEqual([outlet]);
  const chosen = reduce(held, actionDispatcher('SET_SELECTED_OUTLET', outlet));
  expect(chosen).toMatchObject({ selectedOutLet: outlet, defaultCountryCallingCode: undefined });
});

test('the state object stays the same after an action for another slice', () => {
  expect(reduce(initialState, { type: 'CLEAR_CART_STATE' })).toBe(initialState);
  expect(reduce(initialState, { type: 'persist/REHYDRATE', key: 'cartState', payload: { cartId: 1 } })).toBe(
    initialState,
  );
});
