import type { RootState } from '@/store/state';

/** The values from the store that the client uses to build the URLs of requests. */
export const selectRequestContext = ({ applicationState: { baseUrl, restaurantId, language } }: RootState) =>
  `${baseUrl} ${restaurantId} ${language}`;

/** Repeats a query if its context, such as the language, changes before the response arrives. */
export const retryIfOutdated = async <Reply>(
  getState: () => RootState,
  query: () => Promise<Reply>,
  selectContext: (state: RootState) => string = selectRequestContext,
): Promise<Reply> => {
  const context = selectContext(getState());
  const reply = await query();
  return selectContext(getState()) === context ? reply : retryIfOutdated(getState, query, selectContext);
};
