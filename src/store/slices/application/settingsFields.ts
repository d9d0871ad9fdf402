import type { NewOutlet, RedeemPercentageEntry, RestaurantSettings, SocialLink } from '@/constants/records/outlet';
import type { Amount, Flag } from '@/constants/records/values';
import {
  DEFAULT_APP_COLOR,
  LOCATION_DELIVERABLE_COLOR,
  LOCATION_SELECTOR_COLOR,
  LOCATION_UNDELIVERABLE_COLOR,
  PICK_UP_SELECTOR_COLOR,
  PICK_UP_TAB_COLOR,
  SECONDARY_COLOR,
} from '@/constants/appConstants';
import { SPLASH_BACKGROUND_COLOUR } from '@/constants/buildSettings';

/**
 * The restaurant's branding and features. Optional fields are copied from the response as they are, so they are
 * `undefined` if the server omits them.
 */
export interface SettingsFields {
  restaurantName: string;
  brandColor: string;
  secondaryColor: string;
  locationSelectorColor: string;
  locationDeliverableColor: string;
  locationUndeliverableColor: string;
  pickupSelectorColor: string;
  pickUpTabColor: string;
  categoryFontColor: string;
  categoryOptionsColor: string;
  appIntroLogo?: string | null;
  appFooterLogo?: string | null;
  /** The logo's height according to the server. The app uses `logoHeight`. */
  mainLogoHeight: number;
  logoHeight: number;
  HomeScreenLikeToOrderText?: string;
  shareContent: string;
  specialInstructionLabel: string;
  isCustomerEmailRequired?: Flag;
  isCustomerDOBRequired?: Flag;
  isShowOrderArrivingView?: Flag;
  isEnabledLocationTracking?: Flag;
  outletCount: number;
  isShowRewardsApplyViewWithAppliedOffer?: Flag;
  isEnableRewardPointsFunctionality?: Flag;
  rewardPointValueOnSignup?: number | null;
  rewardPointsExpirationDuration?: number | null;
  signUpCaseBack: number;
  orderingModeWiseRedeemptionPercentage: RedeemPercentageEntry[] | null;
  earningPercentage: number;
  isSocialLinkEnabled: boolean;
  socialLinks?: SocialLink[];
  isShowNewOutletBanner: boolean;
  newAddedOutletList?: NewOutlet[];
  isShowEnquiryBanner: boolean;
  enquiryBannerUrl?: string;

  // No screen uses these.
  developerContactNumber?: string;
  rewardPointValueForOneCurrency?: Amount;
  redeemPointValueOnPurchaseForOneCurrency?: Amount;
}

const DEFAULT_LOGO_HEIGHT = 35;
const MAX_LOGO_HEIGHT = 50;

export const settingsFields: SettingsFields = {
  restaurantName: '',
  brandColor: SPLASH_BACKGROUND_COLOUR,
  secondaryColor: SECONDARY_COLOR,
  locationSelectorColor: LOCATION_SELECTOR_COLOR,
  locationDeliverableColor: LOCATION_DELIVERABLE_COLOR,
  locationUndeliverableColor: LOCATION_UNDELIVERABLE_COLOR,
  pickupSelectorColor: PICK_UP_SELECTOR_COLOR,
  pickUpTabColor: PICK_UP_TAB_COLOR,
  categoryFontColor: DEFAULT_APP_COLOR,
  categoryOptionsColor: DEFAULT_APP_COLOR,
  appIntroLogo: null,
  appFooterLogo: null,
  mainLogoHeight: DEFAULT_LOGO_HEIGHT,
  logoHeight: DEFAULT_LOGO_HEIGHT,
  HomeScreenLikeToOrderText: 'What would you like to order today?',
  shareContent: 'to download app click this link \n https://www.velmora.example',
  specialInstructionLabel: '',
  isCustomerEmailRequired: false,
  isCustomerDOBRequired: false,
  isShowOrderArrivingView: true,
  isEnabledLocationTracking: false,
  outletCount: 0,
  isShowRewardsApplyViewWithAppliedOffer: false,
  isEnableRewardPointsFunctionality: 0,
  rewardPointValueOnSignup: 0,
  rewardPointsExpirationDuration: null,
  signUpCaseBack: 0,
  orderingModeWiseRedeemptionPercentage: null,
  earningPercentage: 0,
  isSocialLinkEnabled: false,
  socialLinks: [],
  isShowNewOutletBanner: false,
  newAddedOutletList: [],
  isShowEnquiryBanner: false,
  enquiryBannerUrl: '',
};

/**
 * Keeps the current height unless the server's has changed, because the home header may have measured a better one.
 * Without a height from the server, it is always the default.
 */
const logoHeightInUse = (state: SettingsFields, serverHeight: number | undefined) => {
  if (!serverHeight) return DEFAULT_LOGO_HEIGHT;
  if (serverHeight === state.mainLogoHeight) return state.logoHeight;
  return Math.min(serverHeight, MAX_LOGO_HEIGHT);
};

export const applySettings = (state: SettingsFields, settings: RestaurantSettings): SettingsFields => ({
  restaurantName: settings.restaurant_name || '',
  brandColor: settings.brand_color_primary || SPLASH_BACKGROUND_COLOUR,
  secondaryColor: settings.brand_color_secondary || SECONDARY_COLOR,
  locationSelectorColor: settings.location_selector_color || LOCATION_SELECTOR_COLOR,
  locationDeliverableColor: settings.location_deliverable_color || LOCATION_DELIVERABLE_COLOR,
  locationUndeliverableColor: settings.location_undeliverable_color || LOCATION_UNDELIVERABLE_COLOR,
  pickupSelectorColor: settings.pickup_selector_color || PICK_UP_SELECTOR_COLOR,
  pickUpTabColor: settings.pickup_tab_color || PICK_UP_TAB_COLOR,
  categoryFontColor: settings.category_font_color || DEFAULT_APP_COLOR,
  categoryOptionsColor: settings.option_availability_text_color || DEFAULT_APP_COLOR,
  appIntroLogo: settings.logo_intro_image_url,
  appFooterLogo: settings.logo_footer_image_url,
  developerContactNumber: settings.developer_contact_number,
  mainLogoHeight: settings.logo_height || DEFAULT_LOGO_HEIGHT,
  logoHeight: logoHeightInUse(state, settings.logo_height),
  HomeScreenLikeToOrderText: settings.like_to_order,
  shareContent: settings.share_content || '',
  specialInstructionLabel: settings.special_instruction_label || '',
  isCustomerEmailRequired: settings.is_customer_email_required,
  isCustomerDOBRequired: settings.is_customer_date_of_birth_required,
  isShowOrderArrivingView: settings.show_order_arriving_view,
  isEnabledLocationTracking: settings.is_enabled_location_tracking,
  outletCount: settings.outlets_count || 0,
  isShowRewardsApplyViewWithAppliedOffer: settings.promo_consolidation,
  rewardPointValueForOneCurrency: settings.reward_point_value,
  isEnableRewardPointsFunctionality: settings.enable_reward_points_functionality,
  redeemPointValueOnPurchaseForOneCurrency: settings.redeem_point_value_on_purchase,
  rewardPointValueOnSignup: settings.reward_points_at_signup,
  rewardPointsExpirationDuration: settings.reward_point_expiration_duration,
  signUpCaseBack: settings.signup_cashback || 0,
  orderingModeWiseRedeemptionPercentage: settings.cashback_settings?.ordering_mode_wise_redeemption_percentage || null,
  earningPercentage: settings.cashback_settings?.earning_percentage || 0,
  isSocialLinkEnabled: settings.social_link_enabled !== 0,
  socialLinks: settings.social_links,
  isShowNewOutletBanner: settings.show_outlet_launch_banner !== 0,
  newAddedOutletList: settings.recent_outlets,
  isShowEnquiryBanner: settings.show_enquiry_banner !== 0,
  enquiryBannerUrl: settings.enquiry_banner_url,
});
