import { orderedRuns } from './orderedRuns';

test.each([
  ['an older response never overwrites a newer one', ['second', 'first'], ['second']],
  ['responses that arrive in order all count', ['first', 'second'], ['first', 'second']],
  ['an older response counts if the newer request fails', ['first'], ['first']],
])('%s', (_, answered, written) => {
  const startRun = orderedRuns();
  const runs: { [name: string]: ReturnType<typeof startRun> } = { first: startRun(), second: startRun() };
  expect(answered.filter((name) => runs[name]?.claim())).toEqual(written);
});
