import { type ComponentType, lazy } from 'react';

/** A component whose code is loaded when it is first drawn: nothing that the first screen does not need comes before it. */
export const onFirstUse = <Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) => lazy(async () => ({ default: (await load())[name] }));
