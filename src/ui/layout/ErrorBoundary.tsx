import { Component, type ReactNode } from 'react';
import { report } from '@/api/report';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Names the failed part in the crash report. */
  tag: string;
  /** `failures` counts the errors in a row. `retry` renders the children again. */
  onError?: (failures: number, retry: () => void) => void;
  /** Shown instead of the children after an error. Defaults to nothing. */
  fallback?: (retry: () => void) => ReactNode;
}

/** An error this soon after a retry counts as the same one. */
const SAME_ERROR_MS = 3000;

/** Keeps a rendering error from blanking the whole app. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });
  state = { hasFailed: false };
  failures = 0;
  retriedAt = 0;
  retry = () => {
    this.retriedAt = Date.now();
    this.setState({ hasFailed: false });
  };

  componentDidCatch(error: Error) {
    report(this.props.tag, error);
    this.failures = Date.now() < this.retriedAt + SAME_ERROR_MS ? this.failures + 1 : 1;
    this.props.onError?.(this.failures, this.retry);
  }

  render() {
    return this.state.hasFailed ? this.props.fallback?.(this.retry) : this.props.children;
  }
}
