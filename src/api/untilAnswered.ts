import { delay } from 'es-toolkit/promise/delay';
import { store } from '@/store/store';
import { isSilence } from './answers';
import type { ApiResult } from './client';
import { newestRun } from './newestRun';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

interface Limits {
  /** Whether anybody still needs the answer. */
  isWanted: () => boolean;
  /** In milliseconds, from the first silence on: a question that has hung is asked again. Not said: as long as it takes. */
  patience?: number;
}

/** Where the phone knows of no connection, nobody can hear it. */
const isOffline = () => store.getState().applicationState.is_app_connected_to_internet === false;

const goOnAsking = async <Reply extends ApiResult | null | undefined>(
  ask: () => Promise<Reply>,
  { isWanted, patience = Infinity }: Limits,
  first: Promise<Reply> | Reply,
) => {
  let reply = await first;
  const end = Date.now() + patience;
  for (let pause = FIRST_PAUSE; reply && isSilence(reply); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    if (!isWanted() || Date.now() + pause > end) break;
    await delay(pause);
    if (isWanted() && !isOffline()) reply = await ask();
  }
  return reply;
};

/**
 * What the start needs is asked for again until somebody has answered: a phone stays connected on a bad line, or behind a
 * hotel's page for signing in, and a refusal is an answer. Where it ends without one, the last silence is the reply.
 */
export const untilAnswered = <Reply extends ApiResult | null | undefined>(ask: () => Promise<Reply>, limits: Limits) =>
  goOnAsking(ask, limits, ask());

/**
 * The same for a question whose first reply somebody waits for, to offer another try, say. `take` gets that reply,
 * whatever it is, and later the answer. There is one for each kind of question: who asks anew takes over.
 */
export const keepAsking = () => {
  const startRun = newestRun();
  return async <Reply extends ApiResult | null | undefined>(
    ask: () => Promise<Reply>,
    take: (reply: Reply) => void,
  ) => {
    const isWanted = startRun();
    const first = await ask();
    take(first);
    void goOnAsking(ask, { isWanted }, first).then((reply) => reply !== first && isWanted() && take(reply));
    return first;
  };
};
