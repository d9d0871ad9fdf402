import { useAppSelector } from '@/store/hooks';
import { selectUserMembershipData } from '@/store/slices/userState';
import { AppFastImage } from '@/ui/items/AppFastImage';

/** Marks member prices, and replaces the club's name within a sentence. */
export const ClubLogo = ({ size }: { size: number }) => {
  const uri = useAppSelector((state) => selectUserMembershipData(state).club_membership?.image_url);
  return uri ? (
    <AppFastImage
      source={{ uri }}
      hideLoaderAndHideErrorView
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  ) : null;
};
