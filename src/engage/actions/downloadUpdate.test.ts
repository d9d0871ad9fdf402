import { appRestart } from '@/platform/appRestart';
import { crashes } from '@/platform/crashes';
import { reloadApp } from '@/platform/reloadApp';
import { updates } from '@/platform/updates';
import type { UpdateOutcome } from '@/platform/updates.types';
import { store } from '@/store/store';
import { downloadUpdate } from './downloadUpdate';

jest.mock('@/platform/reloadApp', () => ({ reloadApp: jest.fn() }));

const half = { receivedBytes: 1000, totalBytes: 2000 };
const progress = () => store.getState().applicationState.codePushDownloadProgress;

test.each<[string, () => UpdateOutcome, boolean, number]>([
  ['is downloaded', () => 'downloaded', true, 50],
  ['turns out to be installed already', () => 'upToDate', false, 0],
  ['is ignored because it has crashed before', () => 'ignored', false, 0],
  [
    'has failed to download',
    () => {
      throw new Error('no connection');
    },
    false,
    0,
  ],
])('a restart during the download waits until the update %s', async (_, end, isDownloaded, percent) => {
  jest.spyOn(crashes, 'capture').mockImplementation();
  jest.mocked(reloadApp).mockClear();
  jest.spyOn(updates, 'download').mockImplementation(async (onProgress) => {
    onProgress?.(half);
    appRestart.restart();
    expect([progress(), jest.mocked(reloadApp).mock.calls.length]).toEqual([50, 0]);
    return end();
  });

  expect(await store.dispatch(downloadUpdate('test'))).toBe(isDownloaded);
  expect(progress()).toBe(percent);
  expect(reloadApp).toHaveBeenCalledTimes(1);
});
