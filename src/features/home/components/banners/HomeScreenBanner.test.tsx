import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { SECONDARY_BANNERS_SECTION } from '@/constants/appConstants';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { HomeScreenBanner } from './HomeScreenBanner';

test('the banner placeholder does not return once the outlet is known to have no banners', () => {
  const { container } = render(
    <Provider store={store}>
      <HomeScreenBanner bannerType={SECONDARY_BANNERS_SECTION} />
    </Provider>,
  );
  const ask = () => act(() => void store.dispatch(actionDispatcher('FETCH_BANNER_LIST_START', true)));
  const answer = (lists: object) =>
    act(() => void store.dispatch(actionDispatcher('FETCH_BANNER_LIST_COMPLETE', lists)));

  answer({});
  ask();
  expect(container.childElementCount).toBe(1);
  answer({ secondaryBanners: [] });
  expect(container.childElementCount).toBe(0);
  ask();
  expect(container.childElementCount).toBe(0);
});
