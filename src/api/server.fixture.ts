import { AxiosError, type AxiosResponse } from 'axios';
import { AppHttpClient } from './client';

/** The fields of a success, the status of a refusal, or no connection. */
type Answer = object | number | 'offline';

interface Request {
  /** Method and whole address. */
  call: string;
  login?: unknown;
  body?: unknown;
}

/**
 * Plays the platform's server. `answers` are found by the end of the address; whatever has none succeeds with an
 * empty reply. Returns the requests as they come in.
 */
export const playServer = (answers: { [end: string]: Answer | Promise<Answer> }) => {
  const received: Request[] = [];
  AppHttpClient.defaults.adapter = async (config): Promise<AxiosResponse> => {
    const address = `${config.baseURL}${config.url}`;
    const body: unknown = typeof config.data === 'string' ? JSON.parse(config.data) : undefined;
    received.push({ call: `${config.method?.toUpperCase()} ${address}`, login: config.headers.Authorization, body });

    const end = Object.keys(answers).find((known) => address.endsWith(known));
    const answer = end === undefined ? {} : await answers[end];
    if (answer === 'offline') throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    const response = { status: 200, statusText: '', headers: {}, config };
    if (typeof answer !== 'number') return { ...response, data: JSON.stringify({ success: true, ...answer }) };
    const refusal = { ...response, status: answer, data: { success: false } };
    throw new AxiosError(`Status ${answer}`, 'ERR_BAD_RESPONSE', config, undefined, refusal);
  };
  return received;
};

/** An answer that waits until it is given. */
export const laterAnswer = () => {
  let give: (answer: Answer) => void = () => undefined;
  const answer = new Promise<Answer>((resolve) => {
    give = resolve;
  });
  return { answer, give };
};
