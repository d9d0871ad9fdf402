import { orderedRuns } from './orderedRuns';

test.each([
  ['an old answer never takes back a newer one', ['second', 'first'], ['second']],
  ['answers in their order all count', ['first', 'second'], ['first', 'second']],
  ['a newer request that fails leaves room for the one before', ['first'], ['first']],
])('%s', (_, answered, written) => {
  const startRun = orderedRuns();
  const runs: { [name: string]: ReturnType<typeof startRun> } = { first: startRun(), second: startRun() };
  expect(answered.filter((name) => runs[name]?.claim())).toEqual(written);
});
