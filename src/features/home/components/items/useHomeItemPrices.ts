import type { MenuItemView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectIsClubMember, selectIsLoggedIn } from '@/store/slices/userState';
import { homeItemPrices } from '../../rules/homeItemPrices';

export const useHomeItemPrices = (item: MenuItemView) => {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isMember = useAppSelector(selectIsClubMember);
  return homeItemPrices(item, { isLoggedIn, isMember });
};
