import { camera } from '@/ui/icons/drawings';
import { icon, withMargin } from '@/ui/icons/icon';

export const CameraIcon = icon<'size'>(withMargin(camera), 'white', [160, 160]);
