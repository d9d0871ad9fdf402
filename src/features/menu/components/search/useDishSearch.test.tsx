import { act, fireEvent, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { openNavigator } from '@/shell/navigator.fixture';
import { setAppInternetStatus } from '@/store/setters/application';
import { store } from '@/store/store';
import { filterCategoriesAndUpSellingItems } from '../../actions/filterCategoriesAndUpSellingItems';
import { useDishSearch } from './useDishSearch';

const Search = () => {
  const { searchValue, onSetSearchValue } = useDishSearch();
  return <input value={searchValue} onChange={({ target }) => onSetSearchValue(target.value)} />;
};
const SearchWithStore = () => (
  <Provider store={store}>
    <Search />
  </Provider>
);

const setConnected = (isConnected: boolean) => act(async () => store.dispatch(setAppInternetStatus(isConnected)));

test('search results stay visible if the phone reconnects while it is busy', async () => {
  await openRestaurant();
  await store.dispatch(filterCategoriesAndUpSellingItems());
  await setConnected(true);
  jest.useFakeTimers();
  openNavigator(['search-screen'], { 'search-screen': SearchWithStore });
  await act(async () => jest.advanceTimersByTimeAsync(1000));

  await setConnected(false);
  await setConnected(true);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'naan' } });
  // The search is due before the busy phone has finished what it does after reconnecting.
  await act(async () => jest.advanceTimersByTime(1000));
  await act(async () => jest.advanceTimersByTimeAsync(1000));
  expect(store.getState().searchState.searchedItemResults).not.toEqual([]);
});
