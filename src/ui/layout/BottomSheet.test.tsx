import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { backButton } from '@/platform/backButton';
import { BottomSheet } from './BottomSheet';
import { OverlayHost } from './OverlayHost';

type SheetProps = Partial<ComponentProps<typeof BottomSheet>>;

const page = (props: SheetProps) => (
  <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
    <OverlayHost>
      <button>Behind</button>
      <BottomSheet label="Sheet" isVisible onClose={() => {}} {...props} />
    </OverlayHost>
  </SafeAreaInsetsContext>
);
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const pressBack = () => act(() => window.phone.send('back', undefined));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('a sheet keeps its last content while it slides out', () => {
  const onShown = jest.fn();
  const onHidden = jest.fn();
  const { rerender } = render(page({ isVisible: false, children: 'Early' }));
  expect(screen.queryByText('Early')).toBeNull();

  rerender(page({ children: 'Offer', onShown, onHidden }));
  wait(300);
  expect(onShown).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button', { name: 'Behind' })).toBeNull();

  rerender(page({ isVisible: false, children: 'Nothing', onShown, onHidden }));
  wait(150);
  expect(screen.getByText('Offer')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Behind' })).toBeTruthy();
  expect(onHidden).not.toHaveBeenCalled();
  wait(150);
  expect(screen.queryByText('Offer')).toBeNull();
  expect(onHidden).toHaveBeenCalledTimes(1);
});

it.each<[string, SheetProps, string[]]>([
  ['the backdrop and the back button close the sheet', {}, ['close', 'close']],
  ["the backdrop and the back button don't close a sheet that needs an answer", { isDismissable: false }, []],
])('%s', (_, props, expected) => {
  const events: string[] = [];
  const stopListening = backButton.listen(() => events.push('screen left') > 0);
  const { rerender } = render(page({ onClose: () => events.push('close'), ...props }));

  // A tap right after opening may belong to a double tap, so it must not close the sheet.
  fireEvent.click(screen.getByTestId('backdrop'));
  expect(events).toEqual([]);
  wait(300);
  fireEvent.click(screen.getByTestId('backdrop'));
  pressBack();
  expect(events).toEqual(expected);

  rerender(page({ isVisible: false }));
  wait(300);
  pressBack();
  expect(events).toEqual([...expected, 'screen left']);
  stopListening();
});

it('a tap right after a sheet has appeared does not close it, even if the sheet took long to render', () => {
  const onClose = jest.fn();
  const SlowContent = () => {
    jest.setSystemTime(Date.now() + 500);
    return null;
  };
  render(page({ onClose, children: <SlowContent /> }));
  fireEvent.click(screen.getByTestId('backdrop'));
  expect(onClose).not.toHaveBeenCalled();
});

it('a sheet that is reopened while it slides out has empty fields', () => {
  const input = <input aria-label="Wish" />;
  const { rerender } = render(page({ children: input }));
  fireEvent.change(screen.getByLabelText('Wish'), { target: { value: 'Salt' } });
  rerender(page({ isVisible: false }));
  wait(100);
  rerender(page({ children: input }));
  wait(300);
  expect(screen.getByLabelText<HTMLInputElement>('Wish').value).toBe('');
});

it('the backdrop and the back button call `onDismiss`, if set, instead of `onClose`', () => {
  const onClose = jest.fn();
  const onDismiss = jest.fn();
  render(page({ onClose, onDismiss }));
  wait(300);
  fireEvent.click(screen.getByTestId('backdrop'));
  pressBack();
  expect(onDismiss.mock.calls).toEqual([['backdrop'], ['back']]);
  expect(onClose).not.toHaveBeenCalled();
});

it('the back button closes the newest sheet first', () => {
  const closed: string[] = [];
  const sheet = (name: string) => <BottomSheet label={name} isVisible onClose={() => closed.push(name)} />;
  const { rerender } = render(page({ onClose: () => closed.push('Sheet'), children: null }));
  rerender(page({ onClose: () => closed.push('Sheet'), children: sheet('Inner') }));
  pressBack();
  expect(closed).toEqual(['Inner']);
  expect(screen.getAllByRole('dialog')).toEqual([screen.getByRole('dialog', { name: 'Inner' })]);
});
