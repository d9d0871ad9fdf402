import type { OrderCartItem } from '@/constants/records/order';
import { ifKnown } from '@/ui/text/ifKnown';

const dishText = ({ quantity, title }: Pick<OrderCartItem, 'quantity' | 'title'>) => ifKnown`${quantity} X ${title}`;

/** Lists a dish on the rating sheet. If an offer pairs it with other dishes, it is repeated for each of them. */
export const getOrderItemsText = (item: OrderCartItem, position: number) => {
  const pieces = item.children?.length
    ? item.children.map((child) => `${dishText(item)} , ${dishText(child)}`)
    : [dishText(item)];
  return (position > 0 ? ', ' : '') + pieces.join(', ');
};
