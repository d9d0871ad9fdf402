import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth - 30;

export const OffersTabLoader = loader(dimensions.fullWidth, 250, [
  { x: 15, y: 20, width, height: 107, radius: 12 },
  { x: 15, y: 142, width, height: 107, radius: 12 },
]);
