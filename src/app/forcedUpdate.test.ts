import { isRestartUnsafe } from '@/engage/updates/isRestartUnsafe';
import { deviceInfo } from '@/platform/deviceInfo';
import { storeListing } from '@/platform/storeListing';
import { setIsNativeForceUpdate, setStoreVersion } from '@/store/setters/modals';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { store } from '@/store/store';
import { checkForForcedUpdate, checkLastKnownVersion } from './forcedUpdate';

jest.mock('@/engage/updates/isRestartUnsafe', () => ({ isRestartUnsafe: jest.fn() }));

const isBlocked = () => selectIsUpdateForced(store.getState());

test.each([
  ['has a newer version', '', '2.4.0', false, true, true],
  ['has a newer version but the guest is paying', '', '2.4.0', true, false, true],
  ['had a newer version and does not answer now', '2.4.0', undefined, false, true, true],
  ['has withdrawn a newer version', '2.4.0', '2.3.9', false, false, false],
  ['had only an older version and does not answer now', '2.3.0', undefined, false, false, false],
  ['has never answered', '', undefined, false, false, false],
])(
  'whether the app is blocked now and at the next launch if the store %s',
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
