import { crashes } from '@/platform/crashes';

/** The navigator reports itself here, so that crash reports name the route. */
export const { routingInstrumentation } = crashes;

/** Closes the sheets that belong to the page in front: they lie outside the navigator, and would hide the next page. */
export const closePageSheetsRef = { current: () => {} };

/** The timer that asks how a payment went. */
export const TransactionStatusRef: { current?: ReturnType<typeof setInterval> } = {};
