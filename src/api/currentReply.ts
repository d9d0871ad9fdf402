import type { RootState } from '@/store/state';

/** Where a request goes: the client fills all three into it. */
export const selectAddressee = ({ applicationState: { baseUrl, restaurantId, language } }: RootState) =>
  `${baseUrl} ${restaurantId} ${language}`;

/**
 * The server's reply for where the guest is now. One that arrives after they have moved on, to another language, say,
 * is dropped and the server asked anew.
 */
export const currentReply = async <Reply>(
  getState: () => RootState,
  ask: () => Promise<Reply>,
  selectPlace: (state: RootState) => string = selectAddressee,
): Promise<Reply> => {
  const place = selectPlace(getState());
  const reply = await ask();
  return selectPlace(getState()) === place ? reply : currentReply(getState, ask, selectPlace);
};
