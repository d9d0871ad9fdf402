import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DINE_IN_MODE } from '@/constants/appConstants';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey, selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { selectIsLoadingBannerList } from '@/store/slices/offersBannersState';
import type { RootState } from '@/store/state';
import { AboveKeyboard } from '@/ui/layout/keyboard';
import { TAB_ROW_HEIGHT } from '@/ui/tokens/dimensions';
import { Footer } from './bill/Footer';

const selectIsShown = (state: RootState) =>
  selectSelectedModeKey(state) === DINE_IN_MODE &&
  Boolean(selectSelectedOrderingMode(state)?.isStatic) &&
  !state.applicationState.billingAmountData.doNotShowButton;

/** The pay button for the bill form on the home screen. Stays above the tab bar or the open keyboard. */
export const BillPaymentButton = () => {
  const { bottom } = useSafeAreaInsets();
  const isShown = useAppSelector(selectIsShown);
  const isLoadingBanners = useAppSelector(selectIsLoadingBannerList);
  const isBrieflyLoading = useBriefLoading(isLoadingBanners);
  if (!isShown || isBrieflyLoading) return null;
  return (
    <AboveKeyboard offset={{ opened: TAB_ROW_HEIGHT + bottom }}>
      <Footer screen="home" />
    </AboveKeyboard>
  );
};
