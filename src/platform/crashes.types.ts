import type { ComponentType } from 'react';

interface CrashSettings {
  /** Where reports are sent. If empty, no reports are sent. */
  dsn: string;
  release: string;
  dist: string;
  /** Share of the performance traces that are sent, 0 to 1. */
  tracesSampleRate: number;
  /** Requests to these URLs get tracing headers. */
  tracePropagationTargets: (string | RegExp)[];
}

export interface Crashes {
  start(settings: CrashSettings): void;
  /** Reports a caught error. `tag` says where it happened, and `extra` contains details. */
  capture(tag: string, error: Error, extra?: Record<string, unknown>): void;
  /** Wraps the root component, so that errors in it are reported. */
  wrap<Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props>;
  /** Adds route names to crash reports and traces. */
  routingInstrumentation: { registerNavigationContainer(container: unknown): void };
  /**
   * Reports include a screenshot, except while a form for card numbers, codes or personal data is open. Such a form
   * passes true when it opens and false when it closes. Reports of native crashes always include a screenshot, with its
   * text masked.
   */
  excludeScreen(isExcluded: boolean): void;
}
