import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { orderFromReply, type OrderReply } from '../rules/orderFromReply';

/** Returns the order without storing it, or `undefined` if the request fails. */
export const queryOrder = async (orderId: ServerId): Promise<OrderRecord | undefined> => {
  const { data } = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
  return data?.order && orderFromReply(data);
};
