import type { Texts } from './texts.ts';
import type { RestaurantSettings } from '../../src/constants/records/outlet.ts';

const brandColour = '#B3261E';

const greeting: Texts = ['What are you hungry for?', 'आज क्या खाने का मन है?', 'આજે શું ખાવાનું મન છે?'];
const kitchenNote: Texts = ['Anything the kitchen should know?', 'किचन को कुछ बताना है?', 'રસોડાને કંઈ કહેવું છે?'];
const enquiry: Texts = ['Run your|own kitchen', 'अपना आउटलेट|खोलें', 'પોતાનું આઉટલેટ|ખોલો'];
const shared: Texts = [
  'I just ordered from Grubvella. You should see what is in my bowl.',
  'मैंने अभी ग्रबवेला से ऑर्डर किया। काश आप देख पाते कि मेरे बाउल में क्या है।',
  'મેં હમણાં ગ્રબવેલામાંથી ઑર્ડર કર્યો. મારા બાઉલમાં શું છે તે તમારે જોવું જોઈએ.',
];
export const restaurantTexts = [greeting, kitchenNote, enquiry, shared];

export const restaurant: RestaurantSettings = {
  restaurant_name: 'Grubvella',
  outlets_count: 3,
  logo_height: 32,
  logo_intro_image_url: '/pictures/logo.png',
  logo_footer_image_url: '/pictures/mark.png',
  brand_color_primary: brandColour,
  brand_color_secondary: '#2F5D50',
  category_font_color: '#FFFFFF',
  option_availability_text_color: '#FFFFFF',
  location_selector_color: brandColour,
  location_deliverable_color: '#2F7D4F',
  location_undeliverable_color: brandColour,
  pickup_selector_color: '#2F5D50',
  pickup_tab_color: '#2F5D50',
  like_to_order: greeting[0],
  share_content: shared[0],
  special_instruction_label: kitchenNote[0],
  developer_contact_number: '+91 79 5550 0100',
  is_customer_email_required: false,
  is_customer_date_of_birth_required: false,
  show_order_arriving_view: true,
  promo_consolidation: true,
  is_enabled_location_tracking: true,
  enable_reward_points_functionality: 1,
  reward_point_value: 1,
  redeem_point_value_on_purchase: 0.25,
  reward_points_at_signup: 100,
  reward_point_expiration_duration: 180,
  signup_cashback: 100,
  cashback_settings: {
    earning_percentage: 5,
    ordering_mode_wise_redeemption_percentage: [
      { restaurant_ordering_mode_id: 1, cashback_redeem_percentage: 20 },
      { restaurant_ordering_mode_id: 2, cashback_redeem_percentage: 30 },
      { restaurant_ordering_mode_id: 3, cashback_redeem_percentage: 10 },
    ],
  },
  social_link_enabled: 1,
  social_links: [
    { media_name: 'link_for_instagram', link: 'https://instagram.com/grubvella.example' },
    { media_name: 'link_for_facebook', link: 'https://facebook.com/grubvella.example' },
    { media_name: 'link_for_youtube', link: 'https://youtube.com/@grubvella.example' },
  ],
  show_outlet_launch_banner: 1,
  recent_outlets: [
    {
      id: 3,
      name: 'Bandra',
      city: 'Mumbai',
      address_line_1: '14 Salt Pan Lane',
      address_line_2: 'Bandra West',
      state: 'Maharashtra',
      contact_number: '22 5550 0103',
      latitude: 19.0596,
      longitude: 72.8295,
    },
  ],
  show_enquiry_banner: 1,
  enquiry_banner_url: `/pictures/banner/tomato/soft-drink+fries+burger.svg?words=${enquiry[0]}`,
};
