import { type ComponentType, lazy, useState } from 'react';

/** Load functions of the components that haven't been loaded yet, in the order of their definition. */
const unloaded = new Set<() => Promise<unknown>>();

export type LazyComponent<Props extends object> = ComponentType<Props> & { load: () => Promise<unknown> };

/**
 * Creates a component whose code is loaded when it is first rendered, so that it doesn't delay the first screen. Call
 * `load` in advance if the guest is likely to need the component. It then appears at once. React's own `lazy` would
 * hide even loaded components for up to a third of a second.
 */
export const lazyComponent = <Name extends string, Props extends object>(
  importFile: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
): LazyComponent<Props> => {
  let LoadedComponent: ComponentType<Props> | undefined;
  const load = async () => {
    LoadedComponent ??= (await importFile())[name];
    unloaded.delete(load);
    return { default: LoadedComponent };
  };
  const Lazy = lazy(load) as unknown as ComponentType<Props>;
  const LoadedOrLazy = (props: Props) => {
    // The React compiler would move the function below to a place where it can't read `LoadedComponent`.
    'use no memo';
    // Keep the same component while mounted, because switching to another would reset its state.
    const [Component] = useState(() => LoadedComponent ?? Lazy);
    return <Component {...props} />;
  };
  unloaded.add(load);
  return Object.assign(LoadedOrLazy, { load });
};

/** Loads the remaining components one by one while the phone is idle. */
export const loadRestWhenIdle = () => {
  requestIdleCallback(() => {
    const [load] = unloaded;
    if (!load) return;
    // Delete it first, so that a component that can't be loaded isn't tried forever.
    unloaded.delete(load);
    load().then(loadRestWhenIdle, loadRestWhenIdle);
  });
};
