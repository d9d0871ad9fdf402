import type { AppThunk } from '@/store/thunk';

/**
 * Stands at the place of an action whose area is not built yet and resolves at once with `result`.
 * A search for its name lists all that is missing.
 */
export const comesLater =
  <Arguments extends unknown[] = [], Result = void>(result: Result) =>
  (..._: Arguments): AppThunk<Promise<Result>> =>
  async () =>
    result;
