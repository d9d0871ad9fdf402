import type { BillPaymentOffer } from '../../src/constants/records/table.ts';
import type { Texts } from './texts.ts';

const name: Texts = ["10% off your table's bill", 'टेबल के बिल पर 10% की छूट', 'ટેબલના બિલ પર 10% છૂટ'];
const description: Texts = ['Up to ₹150 on bills from ₹500', '₹500+ के बिल पर ₹150 तक', '₹500+ના બિલ પર ₹150 સુધી'];
const terms: Texts = [
  'Valid for food and drinks at our tables.\nIt can’t be combined with other offers.\nShow your receipt to our staff before you leave.',
  'यह ऑफ़र हमारी टेबल पर लिए गए खाने और पेय के लिए है।\nयह दूसरे ऑफ़र के साथ नहीं जुड़ता।\nजाने से पहले हमारे स्टाफ़ को रसीद दिखाएँ।',
  'આ ઑફર અમારા ટેબલ પર લીધેલા ભોજન અને પીણાં માટે છે.\nતે બીજી ઑફર સાથે ઉમેરાતી નથી.\nજતાં પહેલાં અમારા સ્ટાફને રસીદ બતાવો.',
];
export const billOfferTexts = [name, description, terms];

/** A discount for guests who pay their bill in the app, the same at every outlet. */
export const billOffer: BillPaymentOffer = {
  id: 51,
  type: 'percentage',
  amount: 10,
  minimum_payment_amount: 500,
  discount_upto_amount: 150,
  max_usage_count_per_user: 0,
  customer_usage_count: 0,
  display_name: name[0],
  description: description[0],
  terms_and_conditions: terms[0],
};
