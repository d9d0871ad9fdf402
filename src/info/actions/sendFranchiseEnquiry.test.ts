import { playServer } from '@/api/server.fixture';
import { changeNumber, numberIn } from '@/features/account/rules/phoneNumber';
import { emptyEnquiry } from '../rules/enquiry';
import { sendFranchiseEnquiry } from './sendFranchiseEnquiry';

test('an enquiry names a number that can be called from abroad', async () => {
  const { received } = playServer({});
  const typed = { ...numberIn({ dialCode: '+49', flag: '' }), mobileNumber: '4901512345678' };
  // Its calling code stands in front of it already.
  await sendFranchiseEnquiry(emptyEnquiry, changeNumber(typed, '01512345678'));
  expect(received[0]?.body).toMatchObject({ number: '+49 1512345678' });
});
