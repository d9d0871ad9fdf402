import { AxiosError, type AxiosResponse } from 'axios';
import { AppHttpClient } from './client';

/** The fields of a successful response, the status of an error, the web page of a hotspot, or no connection. */
export type Answer = object | number | 'page' | 'offline';

interface Request {
  /** The method and the full URL. */
  call: string;
  login?: unknown;
  params?: unknown;
  body?: unknown;
}

interface HeldRequest extends Request {
  answer: (answer: Answer) => Promise<void>;
}

/** The real function, because tests may replace the global one with fake timers. */
const { setTimeout: realSetTimeout } = globalThis;
/** Resolves once the app has done everything that it can do without waiting. */
const settled = () => new Promise<void>((resolve) => void realSetTimeout(resolve));

/**
 * Simulates the platform's server. The keys of `answers` are ends of URLs, so '' matches every request. Requests that
 * match none succeed with an empty response. Requests with 'held' wait until the test answers them, in any order.
 */
export const simulateServer = (answers: { [end: string]: Answer | 'held' }) => {
  const received: Request[] = [];
  const held: HeldRequest[] = [];
  const hold = (request: Request) => {
    const { promise, resolve } = Promise.withResolvers<Answer>();
    const answer = (given: Answer) => {
      resolve(given);
      return settled();
    };
    held.push({ ...request, answer });
    return promise;
  };

  AppHttpClient.defaults.adapter = async (config): Promise<AxiosResponse> => {
    const address = `${config.baseURL}${config.url}`;
    const request = {
      call: `${config.method?.toUpperCase()} ${address}`,
      login: config.headers.Authorization,
      params: config.params,
      body: typeof config.data === 'string' ? JSON.parse(config.data) : undefined,
    };
    received.push(request);

    const [, planned = {}] = Object.entries(answers).find(([end]) => address.endsWith(end)) ?? [];
    const answer = planned === 'held' ? await hold(request) : planned;
    if (answer === 'offline') throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    const response = { status: 200, statusText: '', headers: {}, config };
    if (answer === 'page') return { ...response, data: '<html></html>' };
    if (typeof answer !== 'number') return { ...response, data: JSON.stringify({ success: true, ...answer }) };
    const refusal = { ...response, status: answer, data: { success: false } };
    throw new AxiosError(`Status ${answer}`, 'ERR_BAD_RESPONSE', config, undefined, refusal);
  };

  /** Resolves to the number of held requests that the test hasn't taken with `next`. */
  const waiting = async () => {
    await settled();
    return held.length;
  };
  /** Resolves to the oldest held request, which the test can check and then answer. */
  const next = async () => {
    await settled();
    const request = held.shift();
    if (!request) throw new Error('Nothing was requested');
    return request;
  };
  const answerNext = async (answer: Answer) => (await next()).answer(answer);
  return { received, waiting, next, answerNext };
};
