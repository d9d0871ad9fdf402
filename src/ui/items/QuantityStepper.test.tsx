import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { initialState } from '@/store/slices/applicationState';
import { QuantityStepper } from './QuantityStepper';

const store = configureStore({
  reducer: () => ({ applicationState: { ...initialState, brandColor: '#b3261e' } }),
  middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
});

type Moment = 'plus' | 'minus' | 'redraw' | number;

/** Plays presses, redraws and pauses (in milliseconds), and tells which steps the caller heard of. */
const stepsOf = (moments: Moment[], showLoader = false) => {
  const heard: string[] = [];
  const stepper = (quantity: number) => (
    <Provider store={store}>
      <QuantityStepper quantity={quantity} onQuantityUpdate={(step) => heard.push(step)} showLoader={showLoader} />
    </Provider>
  );
  const { rerender } = render(stepper(1));
  moments.forEach((moment, index) => {
    if (moment === 'redraw') rerender(stepper(index));
    else if (typeof moment === 'number') act(() => jest.advanceTimersByTime(moment));
    else fireEvent.click(screen.getByRole('button', { name: moment === 'plus' ? /increase/i : /decrease/i }));
  });
  return heard;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each<[string, Moment[], string[]]>([
  ['a burst is one step', ['plus', 50, 'plus', 150], ['increment']],
  ['a burst goes the way of its last press', ['plus', 50, 'minus', 150], ['decrement']],
  ['each press restarts the wait', ['plus', 80, 'plus', 80], []],
  ['slow presses are steps of their own', ['plus', 150, 'plus', 150], ['increment', 'increment']],
  ['a redraw between two presses loses neither', ['plus', 50, 'redraw', 'plus', 150], ['increment', 'increment']],
])('%s', (_, moments, steps) => {
  expect(stepsOf(moments)).toEqual(steps);
});

it('ignores presses while an update runs', () => {
  expect(stepsOf(['plus', 150], true)).toEqual([]);
});
