import type { ProcessTransactionSuccessData } from '@/constants/records/payment';

interface RedirectForm {
  actionUrl?: string;
  content?: { [name: string]: unknown };
}

const encodeForm = (content: RedirectForm['content'] = {}) =>
  Object.entries(content)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** The address for the payment page, and a form to post to it if the bank needs one. `undefined` without an address. */
export const pageRequest = ({ webUrl }: ProcessTransactionSuccessData) => {
  if (typeof webUrl === 'string' && webUrl) return { address: webUrl };
  const { actionUrl, content } = (webUrl ?? {}) as RedirectForm;
  return actionUrl ? { address: actionUrl, form: encodeForm(content) } : undefined;
};

/** The outcome that a page reports. `undefined` for other messages, because banks' pages also send their own. */
export const readMessage = (text: string): 'paid' | 'failed' | undefined => {
  try {
    const { success } = (JSON.parse(text) ?? {}) as { success?: unknown };
    if (typeof success !== 'boolean') return undefined;
    return success ? 'paid' : 'failed';
  } catch {
    return undefined;
  }
};

/** True for the gateway's last pages. Guests can't close those, because the outcome is about to arrive. */
export const isLastGatewayPage = (address: string) => /redirect\/complete|\/transactionStatus/.test(address);
