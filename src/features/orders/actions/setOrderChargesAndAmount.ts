import type { OrderRecord } from '@/constants/records/order';
import { actionDispatcher } from '@/store/actionDispatcher';
import { calculateOrderChargesAndAmount } from '../rules/calculateOrderChargesAndAmount';

export const setOrderChargesAndAmount = (order: OrderRecord) =>
  actionDispatcher('SET_ORDER_CHARGES', calculateOrderChargesAndAmount(order));
