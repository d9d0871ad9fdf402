import type { Payloads } from './state';
import { store } from './store';

interface ResponseToDispatch<Success extends keyof Payloads, Failure extends keyof Payloads> {
  api_response: { success: boolean; data?: unknown };
  /** The field of the response that becomes the payload. Defaults to the whole response. */
  success_response_key?: string;
  success_action: Success;
  failure_action: Failure;
  failure_response?: Payloads[Failure];
  /** If the payload would be a list, only its first entry is used. */
  is_access_first_array_key_response?: boolean;
}

/** Turns a server response into an action, then dispatches and returns that action. */
export const dispatchAPIResponse = <Success extends keyof Payloads, Failure extends keyof Payloads>({
  api_response,
  success_response_key,
  success_action,
  failure_action,
  failure_response,
  is_access_first_array_key_response,
}: ResponseToDispatch<Success, Failure>) => {
  if (!api_response.success) return store.dispatch({ type: failure_action, payload: failure_response });
  const reply = api_response.data as Record<string, unknown> | undefined;
  const field = success_response_key ? reply?.[success_response_key] : reply;
  const payload = is_access_first_array_key_response && Array.isArray(field) ? field[0] : field;
  return store.dispatch({ type: success_action, payload });
};
