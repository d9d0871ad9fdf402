import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { orderIn, type OrderReply } from '../rules/orderIn';

/** One order as it is now; nothing when the server doesn't tell. */
export const requestOrder = async (orderId: ServerId): Promise<OrderRecord | undefined> => {
  const { data } = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
  return data?.order && orderIn(data);
};
