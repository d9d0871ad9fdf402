import { Component, type ReactNode } from 'react';
import { report } from '@/api/report';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Names the place in the report. */
  place: string;
  /** Takes how often in a row drawing them has failed, and how to do it anew. */
  onError?: (failures: number, retry: () => void) => void;
  /** Stands in the place of what could not be drawn; without it nothing does. */
  fallback?: (retry: () => void) => ReactNode;
}

/** An error that comes so soon after a new try is the same one. */
const AT_ONCE_MS = 3000;

/** Without one, an error while drawing takes the whole app off the screen. */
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
    report(this.props.place, error);
    this.failures = Date.now() < this.retriedAt + AT_ONCE_MS ? this.failures + 1 : 1;
    this.props.onError?.(this.failures, this.retry);
  }

  render() {
    return this.state.hasFailed ? this.props.fallback?.(this.retry) : this.props.children;
  }
}
