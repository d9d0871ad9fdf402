import { crashes } from '@/platform/crashes';

/** The navigator registers itself here, so that crash reports can name the route. */
export const { routingInstrumentation } = crashes;

/** Closes the current page's sheets. They are outside the navigator, so they would stay open above the next page. */
export const closePageSheetsRef = { current: () => {} };

/** The timer of the regular checks for a payment's outcome. */
export const TransactionStatusRef: { current?: ReturnType<typeof setInterval> } = {};
