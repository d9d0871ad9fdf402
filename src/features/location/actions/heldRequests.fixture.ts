import {
  type ApiFailure,
  type ApiResult,
  appDeleteRequest,
  appGetRequest,
  appPostRequest,
  appPutRequest,
} from '@/api/client';

interface HeldRequest {
  path: string;
  sent: unknown;
  answer: (reply: ApiResult<never>) => Promise<unknown>;
}

/** For tests that mock the client: requests wait here until they are answered, in any order. Needs fake timers. */
export const holdRequests = () => {
  const held: HeldRequest[] = [];
  const hold = (url: string, sent?: object) =>
    new Promise<ApiResult<never>>((resolve) => {
      const answer = (reply: ApiResult<never>) => {
        resolve(reply);
        return jest.advanceTimersByTimeAsync(0);
      };
      held.push({ path: url.replace(/^.*:restaurantId\//, ''), sent, answer });
    });
  [appGetRequest, appPostRequest, appPutRequest, appDeleteRequest].forEach((request) =>
    jest.mocked(request).mockImplementation(hold),
  );
  /** The oldest request that nobody has looked at. */
  const next = () => {
    const request = held.shift();
    if (!request) throw new Error('Nothing was requested');
    return request;
  };
  return { next, count: () => held.length };
};

export const success = (data: object = {}) =>
  ({ success: true, data: { success: true, ...data }, msg: '' }) as ApiResult<never>;

export const failure = (statusCode?: number, message?: string): ApiFailure => ({
  success: false,
  msg: 'Request failed',
  isNetworkError: false,
  statusCode,
  error: { data: { message } },
});
