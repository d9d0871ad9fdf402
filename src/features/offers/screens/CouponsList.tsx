import { useState } from 'react';
import { DISPLAY_IN_CART_TAB } from '@/constants/appConstants';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { BusyCover } from '@/ui/loaders/BusyCover';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { fetchOffersList } from '../actions/fetchOffersList';
import { CouponCardList } from '../components/coupons/CouponCardList';
import { CouponCodeEntry } from '../components/coupons/CouponCodeEntry';
import { CouponsListSkeleton } from '../components/coupons/CouponsListSkeleton';
import { useTypedCode } from '../components/coupons/useTypedCode';

/** Lists the outlet's coupons, with a text field for other codes. Applying a code goes back to the cart. */
export const CouponsList = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const goBack = useGoBack();
  // Keep the typed code and the expanded terms here, so that reloading the list doesn't reset them.
  const typed = useTypedCode();
  const [expandedIds, setExpandedIds] = useState<ServerId[]>([]);
  const language = useAppSelector(selectLanguage);
  const isApplying = useAppSelector((state) => state.cartState.isApplyingCartOffer);
  const { isLoading, isLost, tryAgain } = useLoad(
    () => dispatch(fetchOffersList({ display_settings: DISPLAY_IN_CART_TAB })),
    language,
  );
  // `isLoading` stays false while a loaded list is being reloaded, but this screen shows the skeleton then, too.
  const isReloading = useAppSelector((state) => state.offerState.isLoadingCoupons);
  const showsSkeleton = isLoading || isReloading;

  return (
    <ScreenFrame
      isScrolling={false}
      edges={[]}
      header={<DrawerScreensHeader title={capitalize(label('apply_coupon_header'))} onBack={goBack} />}
      cover={isApplying && <BusyCover color={appColors.cfff} backgroundColor="rgba(0, 0, 0, 0.4)" />}
    >
      {showsSkeleton ? (
        <CouponsListSkeleton />
      ) : (
        <>
          <CouponCodeEntry {...typed} />
          {isLost ? (
            <NotLoaded isPage onTryAgain={tryAgain} />
          ) : (
            <CouponCardList
              showDetailIds={expandedIds}
              onShowMorePress={(id) => setExpandedIds((ids) => [...ids, id])}
            />
          )}
        </>
      )}
    </ScreenFrame>
  );
};
