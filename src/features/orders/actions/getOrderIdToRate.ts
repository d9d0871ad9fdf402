import { comesLater } from '@/shell/comesLater';

/** Finds the newest delivered order that the guest has not rated. */
export const getOrderIdToRate = comesLater<[{ next_page_url?: string | null }?]>(undefined);
