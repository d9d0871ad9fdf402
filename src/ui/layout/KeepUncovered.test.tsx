import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentRef, useRef } from 'react';
import { View } from 'react-native';
import { KeepUncovered, useFloatingHeight } from './KeepUncovered';

const Page = ({ wanted }: { wanted: number }) => {
  const bar = useRef<ComponentRef<typeof View>>(null);
  const height = useFloatingHeight(bar, wanted);
  return (
    <>
      <KeepUncovered testID="control" />
      <View ref={bar} testID="bar" style={{ height }} />
    </>
  );
};

const barHeight = () => Number.parseInt(screen.getByTestId('bar').style.height, 10);
/** The page is 800 points high. The control ends 100 points above its lower edge. */
const boxOf = (element: Element) =>
  (element === screen.getByTestId('control') ? { top: 660, bottom: 700 } : { top: 800 - barHeight() }) as DOMRect;

test.each([
  ['at once', 0],
  ['after three seconds', 3000],
])('a bar waits two seconds before it covers a pressed control if the phone reacts %s', async (_, delay) => {
  jest.useFakeTimers();
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return boxOf(this);
  });
  const { rerender } = render(<Page wanted={60} />);
  fireEvent.mouseDown(screen.getByTestId('control'));
  jest.advanceTimersByTime(delay);
  rerender(<Page wanted={160} />);
  await act(async () => void jest.advanceTimersByTime(1900));
  expect(barHeight()).toBe(60);
  await act(async () => void jest.advanceTimersByTime(200));
  expect(barHeight()).toBe(160);
});
