import { shareRun } from './shareRun';

test('simultaneous calls share one request', async () => {
  const request = shareRun<string>();
  const ask = jest.fn(() => Promise.resolve('answer')).mockRejectedValueOnce('offline');
  const both = [request.join(ask), request.join(ask)];
  expect(await Promise.allSettled(both)).toEqual(Array(2).fill({ status: 'rejected', reason: 'offline' }));
  expect(await request.join(ask)).toBe('answer');
  expect(ask).toHaveBeenCalledTimes(2);
});
