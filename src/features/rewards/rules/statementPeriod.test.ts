import { customFilter, getFilterToShow, periodOf, rangeAfterPress } from './statementPeriod';

const picked = { start_date: '2026-02-10', end_date: '2026-02-12' };

describe('on 1 March', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-01T09:00:00') }));
  afterEach(() => jest.useRealTimers());

  test.each([
    ['today', '2026-03-01', '2026-03-01'],
    ['yesterday', '2026-02-28', '2026-02-28'],
    ['this month', '2026-03-01', '2026-03-01'],
    [customFilter, '2026-02-10', '2026-02-12'],
  ] as const)('the filter "%s" covers %s to %s', (name, start_date, end_date) => {
    expect(periodOf(name, picked)).toEqual({ start_date, end_date });
  });
});

test('pressing a day moves the start of the range, and pressing it again selects only that day', () => {
  const today = { start_date: '2026-03-17', end_date: '2026-03-17' };
  const first = rangeAfterPress(today, '2026-03-10');
  expect(getFilterToShow(customFilter, first)).toBe('2026-03-10 - 2026-03-17');
  const second = rangeAfterPress(first, '2026-03-12', '2026-03-10');
  expect(getFilterToShow(customFilter, second)).toBe('2026-03-12 - 2026-03-17');
  const third = rangeAfterPress(second, '2026-03-12', '2026-03-12');
  expect(getFilterToShow(customFilter, third)).toBe('2026-03-12');
});
