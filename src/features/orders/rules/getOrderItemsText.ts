import type { OrderCartItem } from '@/constants/records/order';
import { phrase } from '@/ui/text/phrase';

const own = ({ quantity, title }: Pick<OrderCartItem, 'quantity' | 'title'>) => phrase`${quantity} X ${title}`;

/** A dish as the rating names it: once for each partner that an offer has given it. */
export const getOrderItemsText = (item: OrderCartItem, position: number) => {
  const pieces = item.children?.length ? item.children.map((child) => `${own(item)} , ${own(child)}`) : [own(item)];
  return (position > 0 ? ', ' : '') + pieces.join(', ');
};
