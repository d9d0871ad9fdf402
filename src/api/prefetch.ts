import { store } from '@/store/store';
import { type ApiResult, appGetRequest } from './client';
import { selectAddressee } from './currentReply';

/** Older answers are no news any more. */
const freshFor = 20_000;

let answers: { [question: string]: { askedAt: number; answer: Promise<ApiResult<never>> } } = {};

/** Another guest, restaurant or language gets another answer. */
const questionOf = (url: string, params?: object) => {
  const state = store.getState();
  return JSON.stringify([selectAddressee(state), state.userState.authToken, url, params]);
};

/** Asks for what will be needed in a moment. */
export const prefetch = (url: string, params?: object) => {
  answers[questionOf(url, params)] = { askedAt: Date.now(), answer: appGetRequest(url, params) };
};

/** Asks the server, unless that was done ahead. Such an answer counts once, and for what it is: a failure is one. */
export const getPrefetched = <Body>(url: string, params?: object): Promise<ApiResult<Body>> => {
  const question = questionOf(url, params);
  const { [question]: ahead, ...others } = answers;
  answers = others;
  return ahead && Date.now() < ahead.askedAt + freshFor ? ahead.answer : appGetRequest<Body>(url, params);
};

/** To be called when nobody will come for the rest: a menu is large. */
export const dropPrefetched = () => {
  answers = {};
};
