import { system } from '@/platform/system';
import { AppRoot } from './AppRoot';

/** iOS starts the app without a screen for a message in the background: nothing is drawn then. */
export const HeadlessCheck = ({ isHeadless }: { isHeadless?: boolean }) =>
  isHeadless && system === 'ios' ? null : <AppRoot />;
