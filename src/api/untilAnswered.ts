import { random } from 'es-toolkit/math/random';
import { delay } from 'es-toolkit/promise/delay';
import { store } from '@/store/store';
import { isSilence } from './answers';
import type { ApiResult } from './client';
import { currentReply, selectAddressee } from './currentReply';
import { newestRun } from './newestRun';
import { orderedRuns } from './orderedRuns';

const FIRST_PAUSE = 1000;
/** Phones that have lost the server at the same moment don't come back to it in step. */
const longestPause = () => random(45_000, 75_000);

interface Limits {
  /** Whether anybody still needs the answer. */
  isWanted: () => boolean;
  /** In milliseconds, from the first silence on: a question that has hung is asked again. Not said: as long as it takes. */
  patience?: number;
}

/** Where the phone knows of no connection, nobody can hear it. */
const isOffline = () => store.getState().applicationState.is_app_connected_to_internet === false;

/**
 * What the start needs is asked for again until somebody has answered: a phone stays connected on a bad line, or behind a
 * hotel's page for signing in, and a refusal is an answer. Where it ends without one, the last silence is the reply.
 */
export const goOnAsking = async <Reply extends ApiResult | null | undefined>(
  ask: () => Promise<Reply>,
  { isWanted, patience = Infinity }: Limits,
  asked = ask(),
) => {
  let reply = await asked;
  const end = Date.now() + patience;
  for (let pause = FIRST_PAUSE; reply && isSilence(reply); pause = Math.min(2 * pause, longestPause())) {
    if (!isWanted() || Date.now() + pause > end) break;
    await delay(pause);
    if (isWanted() && !isOffline()) reply = await ask();
  }
  return reply;
};

/**
 * The same for what is asked for each time that something may be missing. There is one for each kind of question: who asks
 * anew takes over, and whoever has asked before gets nothing.
 */
export const untilAnswered = () => {
  const startRun = newestRun();
  return async <Reply extends ApiResult>(
    ask: () => Promise<Reply>,
    { isWanted = () => true, patience }: Partial<Limits> = {},
  ) => {
    const isNewest = startRun();
    const reply = await goOnAsking(ask, { isWanted: () => isNewest() && isWanted(), patience });
    return isNewest() ? reply : undefined;
  };
};

/**
 * The same for a question whose first reply somebody waits for, to offer another try, say. `take` gets that reply,
 * whatever it is, and later the answer. A reply that comes after one to a newer question takes nothing back, and one for
 * another guest or place than `selectPlace` names by then is asked for anew.
 */
export const keepAsking = (selectPlace = selectAddressee) => {
  const startRun = newestRun();
  const startReply = orderedRuns();
  return async <Reply extends ApiResult | null | undefined>(
    askServer: () => Promise<Reply>,
    take: (reply: Reply) => void,
  ) => {
    const ask = () => currentReply(store.getState, askServer, selectPlace);
    const isWanted = startRun();
    const { claim, isOvertaken } = startReply();
    // A silence is heard as well, but stops no answer that is still on its way.
    const hear = (reply: Reply) => {
      if (reply && isSilence(reply) ? !isOvertaken() : claim()) take(reply);
    };
    const asked = ask();
    const first = await asked;
    hear(first);
    void goOnAsking(ask, { isWanted }, asked).then((reply) => reply !== first && isWanted() && hear(reply));
    return first;
  };
};
