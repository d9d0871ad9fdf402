import { crashes } from '@/platform/crashes';

/** The navigator reports itself here, so that crash reports name the route. */
export const { routingInstrumentation } = crashes;

/** The timer that asks how a payment went. */
export const TransactionStatusRef: { current?: ReturnType<typeof setInterval> } = {};
