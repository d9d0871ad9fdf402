import { formateHelpData } from './formateHelpData';
import { splitAtEmail } from './splitAtEmail';

test('help pages with text appear in a fixed order', () => {
  const restaurantLegals = {
    return_policy: 'Money back',
    terms_and_conditions: 'Be kind',
    privacy_and_policy: '',
    contact_us: null,
    customer_deletion_warning: 'Gone for good',
    about_us: 'An oven',
  };
  expect(formateHelpData({ restaurantLegals })).toEqual([
    { name: 'about_us', displayName: 'About Us', descriptionContent: 'An oven' },
    { name: 'terms_conditions', displayName: 'Terms & Conditions', descriptionContent: 'Be kind' },
    { name: 'return_policy', displayName: 'Return, Refund, & Cancellation Policy', descriptionContent: 'Money back' },
  ]);
});

test.each([
  ['No address at all', ['No address at all', '', '']],
  ['Write to mailto:a@b.example and wait', ['Write to ', 'a@b.example', ' and wait']],
  ['Write to mailto:a@b.example', ['Write to ', 'a@b.example', '']],
  ['Write (mailto:a@b.example).\nOr call.', ['Write (', 'a@b.example', ').\nOr call.']],
  ['mailto:a@b.example\nmailto:c@d.example', ['', 'a@b.example', '\nmailto:c@d.example']],
  ['Write to mailto: soon', ['Write to ', '', ' soon']],
])('to link an email address, %j is split into %j', (text, [before, address, after]) => {
  expect(splitAtEmail(text)).toEqual({ before, address, after });
});
