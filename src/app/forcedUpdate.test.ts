import { isRestartUnsafe } from '@/engage/actions/isRestartUnsafe';
import { deviceInfo } from '@/platform/deviceInfo';
import { storeListing } from '@/platform/storeListing';
import { setIsNativeForceUpdate, setStoreVersion } from '@/store/setters/modals';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { store } from '@/store/store';
import { checkForForcedUpdate, checkLastKnownVersion } from './forcedUpdate';

jest.mock('@/engage/actions/isRestartUnsafe', () => ({ isRestartUnsafe: jest.fn() }));

const isBlocked = () => selectIsUpdateForced(store.getState());

test.each([
  ['is blocked if there is one', '', '2.4.0', false, true, true],
  ['is only blocked at the next launch if the guest is paying', '', '2.4.0', true, false, true],
  ["is blocked if there was one before and the store doesn't answer", '2.4.0', undefined, false, true, true],
  ['is no longer blocked if the store has withdrawn it', '2.4.0', '2.3.9', false, false, false],
  ["is not blocked if there was none before and the store doesn't answer", '2.3.0', undefined, false, false, false],
  ['is not blocked if the store has never answered', '', undefined, false, false, false],
])(
  'after looking for a newer version in the app store, the app %s',
  async (_, known, listed, isPaying, isBlockedNow, isBlockedNext) => {
    Object.assign(deviceInfo, { appVersion: '2.3.9' });
    jest.mocked(isRestartUnsafe).mockReturnValue(isPaying);
    jest.spyOn(storeListing, 'lookUp').mockImplementation(async () => {
      if (!listed) throw new Error('no answer');
      return { version: listed };
    });
    store.dispatch(setIsNativeForceUpdate(false));
    store.dispatch(setStoreVersion(known));

    checkLastKnownVersion();
    await checkForForcedUpdate();
    expect(isBlocked()).toBe(isBlockedNow);
    checkLastKnownVersion();
    expect(isBlocked()).toBe(isBlockedNext);
  },
);
