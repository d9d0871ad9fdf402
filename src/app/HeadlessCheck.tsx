import { system } from '@/platform/system';
import { AppRoot } from './AppRoot';

/** Renders nothing if iOS starts the app in the background for a push message. */
export const HeadlessCheck = ({ isHeadless }: { isHeadless?: boolean }) =>
  isHeadless && system === 'ios' ? null : <AppRoot />;
