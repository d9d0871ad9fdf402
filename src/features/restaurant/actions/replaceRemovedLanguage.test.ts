import { simulateServer } from '@/api/server.fixture';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { openNearest } from '@/features/outlets/actions/openNearest';
import { startOutletRun } from '@/features/outlets/actions/outletRuns';
import { setDeepLinkOutlet } from '@/features/outlets/actions/setDeepLinkOutlet';
import { outletWith } from '@/features/outlets/rules/hours.fixture';
import { locationRef, notificationPermissionRef } from '@/shell/launchRefs';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { replaceRemovedLanguage } from './replaceRemovedLanguage';

const { dispatch, getState } = store;

test('replacing a removed language does not stop the search for the nearest outlet', async () => {
  const steps = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...steps, registrationComplete: true }));
  dispatch(actionDispatcher('FETCH_RESTAURANT_SETTINGS_COMPLETE', { outlets_count: 3 }));
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'gu', languageId: 3 }));
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 1 })));
  notificationPermissionRef.current = 'authorized';
  locationRef.current = undefined;
  const server = simulateServer({ '/outlets': 'held', 'cached-menu': { menu: { offers: [] } } });

  await dispatch(checkLocationPermissionStatusAndFetchOutletList());
  const languages = [{ language: 'hi', language_id: 2, language_label: 'Hindi' }];
  dispatch(actionDispatcher('FETCH_LANGUAGE_LIST_COMPLETE', languages));
  await dispatch(replaceRemovedLanguage());
  const near = { outlets: [outletWith({ outlet_id: 9 })] };
  const all = { outlets: [outletWith({ outlet_id: 1 }), outletWith({ outlet_id: 9 })] };
  while (await server.waiting()) await server.answerNext(all);

  const coords = { latitude: 19, longitude: 73, accuracy: 10 };
  locationRef.current = {
    permissionStatus: 'granted',
    latLong: { coords, timestamp: 0 },
    isLocationPermissionCheckDone: true,
    isLocationFetchingDone: true,
  };
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await server.waiting()).toBe(1);
  await server.answerNext(near);
  expect(getState().applicationState).toMatchObject({ language: 'hi', selectedOutLet: { outlet_id: 9 } });
});

test('after a removed language is replaced, the outlet of a table link appears in the new language', async () => {
  dispatch(
    actionDispatcher('SET_APP_DEVELOPMENT_MODE_SETTINGS', { baseUrl: 'https://server.example/', restaurantId: 1 }),
  );
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'gu', languageId: 3 }));
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', outletWith({ outlet_id: 1 })));
  const table = { id: 4, code: 'T4', outlet_id: 7, ordering_mode: { outlet_id: 7, ordering_mode: 'fine_dine' } };
  const server = simulateServer({
    'outlet-tables/T4?session_id=': { outlets: table },
    'gu/restaurants/1/outlets/7': 'held',
    'hi/restaurants/1/outlets/7': { outlets: outletWith({ outlet_id: 7, name: 'बंदरगाह' }) },
    'hi/restaurants/1/outlets': { outlets: [outletWith({ outlet_id: 1, name: 'नदी' }), outletWith({ outlet_id: 7 })] },
    'cached-menu': { menu: { offers: [] } },
  });
  const seated = dispatch(setDeepLinkOutlet({ tableCode: 'T4', run: startOutletRun() }));
  const detail = await server.next();
  await dispatch(replaceRemovedLanguage());
  await detail.answer({ outlets: outletWith({ outlet_id: 7 }) });
  await seated;
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(getState().applicationState).toMatchObject({
    tableDetail: { code: 'T4' },
    selectedOutLet: { outlet_id: 7, name: 'बंदरगाह' },
    outletList: [{ name: 'नदी' }, {}],
  });
});

test.each([
  ['an earlier search responds late', 'gu/restaurants/1/outlets'],
  ['the first request fails', 'hi/restaurants/1/outlets/1'],
])('after a removed language is replaced, outlet names appear in the new language, even if %s', async (_, late) => {
  dispatch(actionDispatcher('SET_APP_LANGUAGE', { languageCode: 'gu', languageId: 3 }));
  const held = outletWith({ outlet_id: 1, name: 'નદી', outlet_address: { city: 'અમદાવાદ' } });
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', held));
  const outlet = outletWith({ outlet_id: 1, name: 'नदी', outlet_address: { city: 'अहमदाबाद' } });
  const server = simulateServer({
    'hi/restaurants/1/outlets/1': { outlets: outlet },
    'hi/restaurants/1/outlets': { outlets: [outlet] },
    'cached-menu': { menu: { offers: [] } },
    [late]: 'held',
  });
  jest.useFakeTimers();
  void dispatch(openNearest(startOutletRun()));
  await jest.advanceTimersByTimeAsync(2500);
  await dispatch(replaceRemovedLanguage());
  await jest.advanceTimersByTimeAsync(500);
  await server.answerNext(late.startsWith('gu') ? { outlets: [held] } : 'offline');
  await jest.advanceTimersByTimeAsync(3000);
  while (await server.waiting()) await server.answerNext({ outlets: outlet });
  jest.useRealTimers();
  expect(getState().applicationState).toMatchObject({
    selectedOutLet: { name: 'नदी' },
    selectedOutletCity: 'अहमदाबाद',
  });
});
