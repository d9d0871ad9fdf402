import { type ComponentType, lazy, useState } from 'react';

/** All that is not loaded yet, in the order of the tables. */
const waiting = new Set<() => Promise<unknown>>();

export type LoadedLater<Props extends object> = ComponentType<Props> & { load: () => Promise<unknown> };

/**
 * A component whose code is loaded when it is first drawn, or before by `load`: nothing that the first screen does
 * not need comes before it. React shows what it had to wait for only a third of a second later, so what can be
 * foreseen should be loaded ahead.
 */
export const onFirstUse = <Name extends string, Props extends object>(
  importFile: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
): LoadedLater<Props> => {
  let Loaded: ComponentType<Props> | undefined;
  const load = async () => {
    Loaded ??= (await importFile())[name];
    waiting.delete(load);
    return { default: Loaded };
  };
  const Lazy = lazy(load) as unknown as ComponentType<Props>;
  const OnFirstUse = (props: Props) => {
    // The compiler would move the function below out of reach of `Loaded`.
    'use no memo';
    // Stays the same for as long as it is drawn: a change would start it afresh.
    const [Component] = useState(() => Loaded ?? Lazy);
    return <Component {...props} />;
  };
  waiting.add(load);
  return Object.assign(OnFirstUse, { load });
};

/** Loads the rest while the phone has nothing better to do, one after another. */
export const loadRestWhenIdle = () => {
  requestIdleCallback(() => {
    const [load] = waiting;
    if (!load) return;
    waiting.delete(load);
    load().then(loadRestWhenIdle, loadRestWhenIdle);
  });
};
