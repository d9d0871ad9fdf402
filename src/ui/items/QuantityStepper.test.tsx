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

/** Plays presses, re-renders and pauses (in milliseconds). Returns the steps that the stepper reported. */
const stepsOf = (moments: Moment[], showLoader = false) => {
  const reported: string[] = [];
  const stepper = (quantity: number) => (
    <Provider store={store}>
      <QuantityStepper quantity={quantity} onQuantityUpdate={(step) => reported.push(step)} showLoader={showLoader} />
    </Provider>
  );
  const { rerender } = render(stepper(1));
  moments.forEach((moment, index) => {
    if (moment === 'redraw') rerender(stepper(index));
    else if (typeof moment === 'number') act(() => jest.advanceTimersByTime(moment));
    else fireEvent.click(screen.getByRole('button', { name: moment === 'plus' ? /increase/i : /decrease/i }));
  });
  return reported;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each<[string, Moment[], string[]]>([
  ['several quick presses count as one step', ['plus', 50, 'plus', 150], ['increment']],
  ['after quick presses in both directions, only the last one counts', ['plus', 50, 'minus', 150], ['decrement']],
  ['no step is reported while the guest keeps pressing', ['plus', 80, 'plus', 80], []],
  ['slow presses count as separate steps', ['plus', 150, 'plus', 150], ['increment', 'increment']],
  [
    'both presses count if the stepper re-renders between them',
    ['plus', 50, 'redraw', 'plus', 150],
    ['increment', 'increment'],
  ],
])('%s', (_, moments, steps) => {
  expect(stepsOf(moments)).toEqual(steps);
});

it('the stepper ignores presses during an update', () => {
  expect(stepsOf(['plus', 150], true)).toEqual([]);
});
