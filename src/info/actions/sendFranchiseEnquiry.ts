import { appPostRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { Enquiry } from '../rules/enquiry';

/** `refusal` is what the server says of the phone number. */
export const sendFranchiseEnquiry = async (enquiry: Enquiry, callingCode: string) => {
  const reply = await appPostRequest(ApiEndpoints.franchise_enquiries, {
    name: enquiry.user_name,
    email: enquiry.email.trim(),
    city: enquiry.city,
    number: `${callingCode} ${enquiry.phone_number}`,
    message: enquiry.message,
  });
  return { isSent: reply.success, refusal: reply.error?.data?.errors?.number };
};
