import { simulateServer } from '@/api/server.fixture';
import { changeNumber } from '@/features/account/rules/phoneEdits';
import { toPhoneNumber } from '@/features/account/rules/phoneNumber';
import { emptyEnquiry } from '../rules/enquiry';
import { sendFranchiseEnquiry } from './sendFranchiseEnquiry';

test('an enquiry contains an international phone number without the leading 0', async () => {
  const { received } = simulateServer({});
  const typed = { ...toPhoneNumber({ dialCode: '+49', flag: '' }), mobileNumber: '4901512345678' };
  // The guest deletes the repeated calling code, which leaves a 0 in front.
  await sendFranchiseEnquiry(emptyEnquiry, changeNumber(typed, '01512345678'));
  expect(received[0]?.body).toMatchObject({ number: '+49 1512345678' });
});
