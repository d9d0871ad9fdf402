import type { ComponentType } from 'react';

interface CrashSettings {
  /** Where reports go. Empty: nowhere. */
  dsn: string;
  release: string;
  dist: string;
  /** Share of the performance traces that are sent, 0 to 1. */
  tracesSampleRate: number;
  /** Requests to these addresses carry the trace on. */
  tracePropagationTargets: (string | RegExp)[];
}

export interface Crashes {
  start(settings: CrashSettings): void;
  /** Reports a caught failure. `tag` names the place, `extra` what helps to understand it. */
  capture(tag: string, error: Error, extra?: Record<string, unknown>): void;
  /** Reports what breaks inside the root component, too. */
  wrap<Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props>;
  /** Puts the names of routes into the traces. */
  routingInstrumentation: { registerNavigationContainer(container: unknown): void };
  /**
   * Reports carry a picture of the screen, but none while a card, a code or a passcode is being typed:
   * such a form calls this with true when it opens and with false when it closes.
   */
  hideScreen(isHidden: boolean): void;
}
