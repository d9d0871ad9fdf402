import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppDispatch } from '@/store/hooks';

/**
 * Shown if the menu couldn't be loaded. If the outlet is still the one from the last visit, retrying selects an outlet
 * first.
 */
export const MenuMissing = () => {
  const dispatch = useAppDispatch();
  return (
    <NotLoaded
      isPage
      message={useLabel()('menu_not_loaded', 'The menu could not be loaded')}
      onTryAgain={() => dispatch(checkLocationPermissionStatusAndFetchOutletList())}
    />
  );
};
