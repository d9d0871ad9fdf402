import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';

const width = dimensions.fullWidth - 30;

export const OffersTabLoader = loader(dimensions.fullWidth, 250, [
  [15, 20, width, 107, 12],
  [15, 142, width, 107, 12],
]);
