import type { Payloads } from './state';

/** Only builds the action. The caller has to dispatch it. The payload can be left out if the type has none. */
export const actionDispatcher = <Type extends keyof Payloads>(
  type: Type,
  ...[payload]: undefined extends Payloads[Type] ? [payload?: Payloads[Type]] : [payload: Payloads[Type]]
) => ({ type, payload });
