import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { initialState } from '@/store/slices/applicationState';
import { LogoPicture } from './LogoPicture';

it('a new logo keeps its proportions if the old one is measured late', () => {
  const answers: Record<string, (width: number, height: number) => void> = {};
  jest.spyOn(Image, 'getSize').mockImplementation((url, answer) => void (answers[url] = answer));
  const logo = (appIntroLogo: string, restaurantName = 'Logo') => (
    <Provider
      store={configureStore({
        reducer: () => ({ applicationState: { ...initialState, appIntroLogo, restaurantName } }),
      })}
    >
      <LogoPicture isCached={false} size={{ height: 35 }} onLayout={() => {}} />
    </Provider>
  );
  const { rerender, container } = render(logo('', ''));
  expect(container.innerHTML).toBe('');
  rerender(logo(''));
  expect(container.textContent).toBe('Logo');

  rerender(logo('old.png'));
  const ratio = () => Number(screen.getByLabelText('Logo').style.aspectRatio.split('/')[0]);
  expect(ratio()).toBe(0.5);
  rerender(logo('new.png'));
  act(() => answers['new.png']?.(300, 100));
  act(() => answers['old.png']?.(70, 10));
  expect(ratio()).toBe(3);
});
