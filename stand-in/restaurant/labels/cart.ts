import type { AreaLabels } from './labels.ts';

/** Error messages for changes to the cart. The cart screen's other labels are in `checkout.ts`. */
export const cart = {
  cart_error: ['Please check your cart', 'कृपया अपना कार्ट देखें', 'કૃપા કરીને તમારું કાર્ટ જુઓ'],
  update_cart_error: [
    'Your cart could not be updated. Please try again.',
    'आपका कार्ट अपडेट नहीं हो सका। कृपया फिर कोशिश करें।',
    'તમારું કાર્ટ અપડેટ ન થઈ શક્યું. કૃપા કરીને ફરી પ્રયત્ન કરો.',
  ],
  cart_validation_error: ['Your cart has changed', 'आपका कार्ट बदल गया है', 'તમારું કાર્ટ બદલાયું છે'],
  is_not_available: ["can't be ordered at the moment.", 'अभी उपलब्ध नहीं है।', 'હમણાં ઉપલબ્ધ નથી.'],
  alert_network_error: ['No connection', 'कनेक्शन नहीं है', 'કનેક્શન નથી'],
  alert_check_your_network_connection: [
    'Please check your network connection and try again.',
    'कृपया अपना नेटवर्क कनेक्शन जाँचें और फिर कोशिश करें।',
    'કૃપા કરીને તમારું નેટવર્ક કનેક્શન તપાસો અને ફરી પ્રયત્ન કરો.',
  ],
} satisfies AreaLabels;
