import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppDispatch } from '@/store/hooks';

/** Shown if the menu couldn't be loaded. Retrying first selects an outlet if this one is from the last visit. */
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
