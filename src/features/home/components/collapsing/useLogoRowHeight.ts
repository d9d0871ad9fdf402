import { useAppSelector } from '@/store/hooks';

const LEAST_HEIGHT = 30;
const USUAL_HEIGHT = 35;

export const useLogoRowHeight = () => {
  const height = useAppSelector((state) => state.applicationState.logoHeight);
  return height >= LEAST_HEIGHT ? height : USUAL_HEIGHT;
};
