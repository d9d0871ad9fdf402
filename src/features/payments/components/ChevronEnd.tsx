import { ForwardArrowSvg } from '@/ui/icons/icons';
import { appColors } from '@/ui/tokens/colors';

/** Marks a row that opens another screen. */
export const ChevronEnd = () => <ForwardArrowSvg fill={appColors.c898989} width={10} height={17} />;
