import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { numberToSend, type PhoneNumber } from '@/features/account/rules/phoneNumber';
import type { Enquiry } from '../rules/enquiry';

/** `refusal` is the server's error message about the phone number. */
export const sendFranchiseEnquiry = async (enquiry: Enquiry, number: PhoneNumber) => {
  const reply = await appPostRequest(ApiEndpoints.franchise_enquiries, {
    name: enquiry.user_name,
    email: enquiry.email.trim(),
    city: enquiry.city,
    number: `${number.callingCode} ${numberToSend(number)}`,
    message: enquiry.message,
  });
  return { isSent: reply.success, refusal: reply.error?.data?.errors?.number };
};
