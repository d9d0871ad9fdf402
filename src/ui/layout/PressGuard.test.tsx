import { act, fireEvent, render, screen } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { AppTouchable } from './AppTouchable';
import { PressGuard } from './PressGuard';

it('guarded rows ignore touches for half a second after they change', () => {
  jest.useFakeTimers();
  const takesTouch: boolean[] = [];
  const Rows = ({ keys }: { keys: string[] }) => {
    // Checks each render as soon as it appears, because a touch may follow immediately.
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

it('a tap on guarded buttons that are still blocked does not press the card around them', () => {
  const onPressCard = jest.fn();
  render(
    <AppTouchable holdsButtons onPress={onPressCard}>
      <PressGuard testID="guard" />
    </AppTouchable>,
  );
  fireEvent.click(screen.getByTestId('guard'));
  expect(onPressCard).not.toHaveBeenCalled();
});
