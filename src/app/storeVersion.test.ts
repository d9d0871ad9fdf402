import { isRestartUnsafe } from '@/engage/updates/isRestartUnsafe';
import { deviceInfo } from '@/platform/deviceInfo';
import { storeListing } from '@/platform/storeListing';
import { setIsNativeForceUpdate, setStoreVersion } from '@/store/setters/modals';
import { selectIsUpdateForced } from '@/store/slices/uiModalsState';
import { store } from '@/store/store';
import { checkStoreVersion, recallStoreVersion } from './storeVersion';

jest.mock('@/engage/updates/isRestartUnsafe', () => ({ isRestartUnsafe: jest.fn() }));

const isClosed = () => selectIsUpdateForced(store.getState());

test.each([
  ['says that it is outdated', '', '2.4.0', false, true, true],
  ['says so while the guest pays', '', '2.4.0', true, false, true],
  ['has said so before, and gives no answer', '2.4.0', undefined, false, true, true],
  ['has taken that version back', '2.4.0', '2.3.9', false, false, false],
  ['has said so before the guest updated', '2.3.0', undefined, false, false, false],
  ['has never answered', '', undefined, false, false, false],
])('the store %s', async (_, known, told, isPaying, isClosedNow, isClosedNext) => {
  Object.assign(deviceInfo, { appVersion: '2.3.9' });
  jest.mocked(isRestartUnsafe).mockReturnValue(isPaying);
  jest.spyOn(storeListing, 'lookUp').mockImplementation(async () => {
    if (!told) throw new Error('no answer');
    return { version: told };
  });
  store.dispatch(setIsNativeForceUpdate(false));
  store.dispatch(setStoreVersion(known));

  recallStoreVersion();
  await checkStoreVersion();
  expect(isClosed()).toBe(isClosedNow);
  recallStoreVersion();
  expect(isClosed()).toBe(isClosedNext);
});
