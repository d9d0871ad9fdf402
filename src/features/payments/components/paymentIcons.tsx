import * as drawings from '@/ui/icons/drawings';
import { icon } from '@/ui/icons/icon';
import { appColors } from '@/ui/tokens/colors';

const ink = appColors.c474b5c;

export const CashSvg = icon<'fill'>(drawings.banknote, ink, [18, 9]);
export const BankSvg = icon<'fill'>(drawings.bank, ink, [18, 18]);
export const CardSvg = icon<'fill'>(drawings.creditCard, ink, [18, 14]);
export const WalletSvg = icon<'fill'>(drawings.wallet, ink, [18, 15]);
export const SelectedSvg = icon<'fill'>(drawings.checkInDisc, ink, [15, 15]);
export const FailureSvg = icon<'fill'>(drawings.warningInDisc, ink, [15, 15]);
export const ShieldSvg = icon<'fill'>(drawings.shield, appColors.c008A36, [22, 25]);
