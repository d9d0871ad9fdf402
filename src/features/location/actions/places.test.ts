import { simulateServer } from '@/api/server.fixture';
import { systemAlert } from '@/platform/systemAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setAddressToDeliveryAddressList } from '@/store/setters/application';
import { store } from '@/store/store';
import { getDirections } from './getDirections';
import { cancelSearchAddress, searchAddress } from './searchAddress';
import { setLocationData } from './setLocationData';
import { updateReducerLocationData } from './updateReducerLocationData';

const { dispatch } = store;
const location = () => store.getState().locationState;
const point = (latitude: number) => ({ latitude, longitude: 70 });
const named = (name: string) => ({
  address: [{ status: 'OK', results: [{ address_components: [{ long_name: name, types: [] }] }] }],
});
const shown = () => [location().region, location().isLoadingCurrentLocation];

let server: ReturnType<typeof simulateServer>;
beforeEach(() => {
  jest.useFakeTimers();
  server = simulateServer({ '': 'held' });
  dispatch(setLocationData({ ...point(1), location_name: 'Home street', region: 'Home' }));
});

test('when the guest moves the map, only the address of the final location is looked up', async () => {
  for (const latitude of [2, 3, 4]) {
    dispatch(updateReducerLocationData({ ...point(latitude), from: 'map' }));
    expect(shown()).toEqual(['', true]);
    await jest.advanceTimersByTimeAsync(1500);
  }
  expect(await server.waiting()).toBe(0);
  await jest.advanceTimersByTimeAsync(500);
  expect(await server.waiting()).toBe(1);
  const request = await server.next();
  expect(request.params).toEqual({ ...point(4), from: 'map' });
  await request.answer(named('Four'));
  expect(shown()).toEqual(['Four', false]);

  dispatch(updateReducerLocationData(point(4)));
  await jest.advanceTimersByTimeAsync(5000);
  expect([await server.waiting(), ...shown()]).toEqual([0, 'Four', false]);
});

test('the address of a location is looked up only once, even if the phone reports it repeatedly', async () => {
  const reportAgain = () => dispatch(updateReducerLocationData(point(2)));
  reportAgain();
  await jest.advanceTimersByTimeAsync(1500);
  reportAgain();
  await jest.advanceTimersByTimeAsync(500);
  reportAgain();
  await server.answerNext(named('Two'));
  await jest.advanceTimersByTimeAsync(5000);
  expect([await server.waiting(), ...shown()]).toEqual([0, 'Two', false]);
});

test('a late response about an earlier location is ignored', async () => {
  dispatch(updateReducerLocationData(point(2)));
  await jest.advanceTimersByTimeAsync(2000);
  dispatch(updateReducerLocationData(point(3)));
  await jest.advanceTimersByTimeAsync(2000);
  const [second, third] = [await server.next(), await server.next()];
  await third.answer(named('Three'));
  await second.answer(429);
  expect([...shown(), location().isUserExceededApiRateLimit]).toEqual(['Three', false, false]);

  dispatch(updateReducerLocationData(point(4)));
  dispatch(setLocationData({ ...point(5), location_name: 'Picked street', region: 'Picked' }));
  await jest.advanceTimersByTimeAsync(5000);
  expect([await server.waiting(), ...shown()]).toEqual([0, 'Picked', false]);
});

test('a recent place gets its address even if the guest has chosen another location since', async () => {
  const confirm = (latitude: number, region: string) =>
    dispatch(setAddressToDeliveryAddressList({ ...point(latitude), region, location_name: '', tag: 'userLocation' }));
  dispatch(updateReducerLocationData(point(2)));
  confirm(2, '');
  await jest.advanceTimersByTimeAsync(2000);
  dispatch(setLocationData({ ...point(3), location_name: 'Picked street', region: 'Picked' }));
  confirm(3, 'Picked');
  await server.answerNext(named('Two'));
  const { deliveryAddressList } = store.getState().applicationState;
  expect([...deliveryAddressList.map(({ region }) => region), ...shown()]).toEqual(['Picked', 'Two', 'Picked', false]);
});

test.each([
  ['an empty result', { address: [{ status: 'ZERO_RESULTS' }] }, false],
  ['a server error', 500, false],
  ['too many requests', 429, true],
])('the location has no address after %s', async (_, reply, isRateLimited) => {
  dispatch(updateReducerLocationData(point(2)));
  await jest.advanceTimersByTimeAsync(2000);
  await server.answerNext(reply);
  expect(shown()).toEqual(['', false]);
  expect(location()).toMatchObject({ isFetchingLocationInfoError: true, isUserExceededApiRateLimit: isRateLimited });
});

const search = (keyword: string, setIsTextInputDisable = jest.fn()) =>
  void dispatch(searchAddress({ keyword, setIsTextInputDisable, setIsLocatingCurrentRegion: jest.fn() }));
const found = (place_id: string) => ({ address: { predictions: [{ place_id, description: '' }] } });
const places = () => location().searchedAddressList.map(({ place_id }) => place_id);

test('late results of an earlier or cancelled search are not listed', async () => {
  search('la');
  const older = await server.next();
  search('lake');
  await server.answerNext(found('lake'));
  await older.answer(found('lane'));
  expect(places()).toEqual(['lake']);

  search('mill');
  dispatch(cancelSearchAddress());
  await server.answerNext(found('mill'));
  expect(places()).toEqual([]);
});

test('too many searches show only one alert at a time', async () => {
  const show = jest.spyOn(systemAlert, 'show').mockImplementation();
  const lock = jest.fn();
  const searchInVain = async () => {
    search('lake', lock);
    await server.answerNext(429);
  };
  await searchInVain();
  await searchInVain();
  expect([lock.mock.calls, show.mock.calls.length]).toEqual([[[true], [true]], 1]);

  show.mock.lastCall?.[0].buttons[1]?.onPress?.();
  await searchInVain();
  expect(show).toHaveBeenCalledTimes(2);
});

const road = [
  { latitude: 38.5, longitude: -120.2 },
  { latitude: 40.7, longitude: -120.95 },
  { latitude: 43.252, longitude: -126.453 },
];
test.each([
  [
    'returns the route along the roads',
    { address: { routes: [{ overview_polyline: { points: '_p~iF~ps|U_ulLnnqC_mqNvxq`@' } }] } },
    road,
  ],
  ['returns an empty route if the server finds none', { address: { routes: [] } }, []],
  ['returns an empty route and stops tracking riders if the server receives too many requests', 429, []],
])('asking for directions %s', async (_, reply, coords) => {
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { is_enabled_location_tracking: true }));
  const directions = getDirections({
    origin_latitude: 1,
    origin_longitude: 2,
    destination_latitude: 3,
    destination_longitude: 4,
  });
  await server.answerNext(reply);
  expect(await directions).toEqual({ coords });
  expect(store.getState().applicationState.isEnabledLocationTracking).toBe(reply !== 429);
});
