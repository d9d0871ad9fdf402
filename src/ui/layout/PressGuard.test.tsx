import { act, render, screen } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { PressGuard } from './PressGuard';

it('takes no touch from the moment its rows move until they have been seen', () => {
  jest.useFakeTimers();
  const takesTouch: boolean[] = [];
  const Rows = ({ keys }: { keys: string[] }) => {
    // As each drawing appears: a finger may already be on its way.
    useLayoutEffect(() => {
      takesTouch.push(getComputedStyle(screen.getByText('Tea')).pointerEvents !== 'none');
    });
    return (
      <PressGuard keys={keys}>
        {keys.map((key) => (
          <Text key={key}>{key}</Text>
        ))}
      </PressGuard>
    );
  };
  const { rerender } = render(<Rows keys={['Soup', 'Tea']} />);
  act(() => jest.advanceTimersByTime(500));
  rerender(<Rows keys={['Soup', 'Tea']} />);
  rerender(<Rows keys={['Tea']} />);
  act(() => jest.advanceTimersByTime(500));
  rerender(<Rows keys={['Tea']} />);
  expect(takesTouch).toEqual([false, true, false, true]);
  jest.useRealTimers();
});
