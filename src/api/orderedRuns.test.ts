import { orderedRuns } from './orderedRuns';

test.each([
  ['an older response never overwrites a newer one', ['second', 'first'], ['second']],
  ['responses that arrive in order are all used', ['first', 'second'], ['first', 'second']],
  ['an older response is used if the newer request fails', ['first'], ['first']],
])('%s', (_, answered, written) => {
  const startRun = orderedRuns();
  const runs: { [name: string]: ReturnType<typeof startRun> } = { first: startRun(), second: startRun() };
  expect(answered.filter((name) => runs[name]?.claim())).toEqual(written);
});
