import { AxiosError, type AxiosResponse } from 'axios';
import { AppHttpClient } from './client';

/** The fields of a reply, the status of a refusal, a page of something on the way, or no connection. */
export type Answer = object | number | 'page' | 'offline';

interface Request {
  /** Method and whole address. */
  call: string;
  login?: unknown;
  params?: unknown;
  body?: unknown;
}

interface HeldRequest extends Request {
  answer: (answer: Answer) => Promise<void>;
}

// The real one, also for tests that stop the clock.
const { setTimeout: soon } = globalThis;
/** Lets the app do all that it can without waiting. */
const settled = () => new Promise<void>((resolve) => void soon(resolve));

/**
 * Plays the platform's server. `answers` are found by the end of the address, so that '' stands for all; whatever has
 * none succeeds with an empty reply. Requests to a 'held' address wait until the test answers them, in any order.
 */
export const playServer = (answers: { [end: string]: Answer | 'held' }) => {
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

  /** How many requests wait that the test has not taken. */
  const waiting = async () => {
    await settled();
    return held.length;
  };
  /** Takes the oldest of them. */
  const next = async () => {
    await settled();
    const request = held.shift();
    if (!request) throw new Error('Nothing was requested');
    return request;
  };
  const answerNext = async (answer: Answer) => (await next()).answer(answer);
  return { received, waiting, next, answerNext };
};
