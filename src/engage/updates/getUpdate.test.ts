import { appRestart } from '@/platform/appRestart';
import { crashes } from '@/platform/crashes';
import { reloadApp } from '@/platform/reloadApp';
import { updates } from '@/platform/updates';
import type { UpdateOutcome } from '@/platform/updates.types';
import { store } from '@/store/store';
import { getUpdate } from './getUpdate';

jest.mock('@/platform/reloadApp', () => ({ reloadApp: jest.fn() }));

const half = { receivedBytes: 1000, totalBytes: 2000 };
const progress = () => store.getState().applicationState.codePushDownloadProgress;

test.each<[string, () => UpdateOutcome, boolean, number]>([
  ['is downloaded', () => 'downloaded', true, 50],
  ['is there already', () => 'upToDate', false, 0],
  ['crashed before', () => 'ignored', false, 0],
  [
    'breaks off',
    () => {
      throw new Error('no connection');
    },
    false,
    0,
  ],
])('an update that %s leaves the app able to restart', async (_, end, isThere, percent) => {
  jest.spyOn(crashes, 'capture').mockImplementation();
  jest.mocked(reloadApp).mockClear();
  jest.spyOn(updates, 'download').mockImplementation(async (onProgress) => {
    onProgress?.(half);
    appRestart.restart();
    expect([progress(), jest.mocked(reloadApp).mock.calls.length]).toEqual([50, 0]);
    return end();
  });

  expect(await store.dispatch(getUpdate('test'))).toBe(isThere);
  expect(progress()).toBe(percent);
  expect(reloadApp).toHaveBeenCalledTimes(1);
});
