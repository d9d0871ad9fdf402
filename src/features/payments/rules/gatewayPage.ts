import type { ProcessTransactionSuccessData } from '@/constants/records/payment';

interface RedirectForm {
  actionUrl?: string;
  content?: { [name: string]: unknown };
}

const encodeForm = (content: RedirectForm['content'] = {}) =>
  Object.entries(content)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** Where the guest has to go: a page, or a bank's form that is posted for them. Nothing while there is no address. */
export const pageRequest = ({ webUrl }: ProcessTransactionSuccessData) => {
  if (typeof webUrl === 'string' && webUrl) return { address: webUrl };
  const { actionUrl, content } = (webUrl ?? {}) as RedirectForm;
  return actionUrl ? { address: actionUrl, form: encodeForm(content) } : undefined;
};

/** What a page's message says of the payment. Banks' pages talk of other things, too. */
export const readMessage = (text: string): 'paid' | 'failed' | undefined => {
  try {
    const { success } = (JSON.parse(text) ?? {}) as { success?: unknown };
    if (typeof success !== 'boolean') return undefined;
    return success ? 'paid' : 'failed';
  } catch {
    return undefined;
  }
};

/** Once the gateway has finished, its page must not be closed any more: the outcome is about to come. */
export const isGatewayEnd = (address: string) => /redirect\/complete|\/transactionStatus/.test(address);
