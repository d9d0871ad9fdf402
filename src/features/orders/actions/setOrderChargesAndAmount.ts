import type { OrderRecord } from '@/constants/records/order';
import { actionDispatcher } from '@/store/actionDispatcher';
import { calculateOrderChargesAndAmount } from '../rules/calculateOrderChargesAndAmount';

/** Works out the bill of the order that is shown. */
export const setOrderChargesAndAmount = (order: OrderRecord) =>
  actionDispatcher('SET_ORDER_CHARGES', calculateOrderChargesAndAmount(order));
