import type { Payloads } from './state';

/** Builds an action record. It neither dispatches nor checks anything. */
export const actionDispatcher = <Type extends keyof Payloads>(
  type: Type,
  ...[payload]: undefined extends Payloads[Type] ? [payload?: Payloads[Type]] : [payload: Payloads[Type]]
) => ({ type, payload });
