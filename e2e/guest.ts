import { expect as usualExpect, type Page, test as base } from '@playwright/test';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import type { Fault } from '../stand-in/faults.ts';
import type { WorldState } from '../stand-in/state.ts';
import type { BrowserPhone, PhoneState } from '../src/platform/browserPhone.web.ts';
import type { RootState } from '../src/store/state.ts';
import { buildSettings } from '../tools/settings.ts';
import { openWorld } from './standIn.ts';
import { findUnderBars } from './underBars.ts';

/** Long, because every test starts by loading the whole app while other tests do the same. */
const defaultTimeout = 30_000;
export const expect = usualExpect.configure({ timeout: defaultTimeout });

/** A time when every outlet is open, for the `time` option of `openApp`. */
export const lunchtime = '2027-03-05T13:00:00+05:30';

export type StandIn = Awaited<ReturnType<typeof openWorld>>;
type WorldOptions = Omit<NonNullable<Parameters<typeof openWorld>[0]>, 'context'>;

/** Heights of the system's bars in pixels, such as the status bar and the home indicator. */
const systemBars = { android: { top: 24, bottom: 48 }, ios: { top: 59, bottom: 34 } };

interface StartOptions extends WorldOptions {
  /** The guest has finished the first run, allows notifications and is near the Riverfront outlet. */
  isReturning?: boolean;
  /** Changes the default phone. `bars` selects an entry of `systemBars`, by default the one for `system`. */
  phone?: Partial<PhoneState> & { bars?: keyof typeof systemBars };
  /** State that an earlier visit has stored on the phone. */
  stored?: { [Slice in keyof RootState]?: Partial<RootState[Slice]> };
  /** Server faults that apply from the first request. */
  faults?: { [Key in EndpointKey]?: Fault };
  /** The phone's time at launch. The clock keeps running, and `page.clock` can advance it. */
  time?: string;
}

export interface Phone {
  set: (changes: Partial<PhoneState>) => Promise<void>;
  send: (...event: Parameters<BrowserPhone['send']>) => Promise<void>;
  /** The phone's settings and what the app has done with it. Empty while the app restarts. */
  state: () => Promise<Partial<BrowserPhone>>;
}

interface Fixtures {
  /** Opens the app with a phone and server state that no other test shares. */
  openApp: (start?: StartOptions) => Promise<StandIn>;
  phone: Phone;
}

const newPhone: Partial<PhoneState> = { locationPermission: 'undetermined' };
const knownPhone: Partial<PhoneState> = {
  notificationPermission: 'authorized',
  locationPermission: 'granted',
  position: { latitude: 23.0398, longitude: 72.5552 },
};

const firstRunRecord = ({ restaurant, outlets, languages, labels }: WorldState) => ({
  intro_tracking_data: {
    appLaunchScreen: true,
    languageScreen: true,
    notificationScreen: true,
    locationScreen: true,
    registrationComplete: true,
  },
  isRequestedTracking: true,
  restaurantName: restaurant.restaurant_name,
  outletCount: restaurant.outlets_count,
  languageList: languages,
  languageLabels: labels.en,
  appIntroLogo: restaurant.logo_intro_image_url,
  selectedOutLet: Object.values(outlets)[0],
});

/** Entries for the browser's storage, in the form in which the app saves its state. */
const storedRecords = ({ isReturning, isLoggedIn, stored }: StartOptions, state: WorldState) => {
  const { token, customer } = state.guest;
  const records = {
    ...stored,
    applicationState: { ...(isReturning && firstRunRecord(state)), ...stored?.applicationState },
    userState: { ...(isLoggedIn && { authToken: token, userData: customer }), ...stored?.userState },
  };
  return Object.entries(records)
    .filter(([, fields]) => Object.keys(fields).length > 0)
    .map(([slice, fields]) => ({ name: `store:${slice}`, value: JSON.stringify(fields) }));
};

/** Runs at the end of every test that opens the app. */
const expectCleanEnd = async (standIn: StandIn, page: Page, pageErrors: string[]) => {
  const { token, customer } = (await standIn.state()).guest;
  const crashes = JSON.stringify(await standIn.crashes());
  const secrets = [token, customer.mobile_number, customer.email, buildSettings().PASS_CODE];
  expect({
    refused: await standIn.refused(),
    pageErrors,
    secretsInCrashReports: secrets.filter((secret) => secret && crashes.includes(secret)),
    underBars: page.isClosed() ? [] : await findUnderBars(page),
  }).toEqual({ refused: [], pageErrors: [], secretsInCrashReports: [], underBars: [] });
};

/** Leaves out the options that `openWorld` doesn't know. */
const worldOptionsOf = ({ isReturning, phone, stored, faults, time, ...options }: StartOptions): WorldOptions =>
  options;

/** Sets what the app finds on the phone when it starts. */
const preparePhone = async (page: Page, start: StartOptions, standIn: StandIn) => {
  const { isReturning, phone: { bars, ...answers } = {}, time } = start;
  const context = page.context();
  const localStorage = storedRecords(start, await standIn.state());
  await context.setStorageState({ cookies: [], origins: [{ origin: new URL(standIn.app).origin, localStorage }] });
  await context.addInitScript(
    (given) => {
      window.phone = given as BrowserPhone;
      // `openedUrls` already records the addresses that the app opens, so don't open them.
      window.open = () => null;
    },
    { ...(isReturning ? knownPhone : newPhone), ...answers },
  );
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', {
    insets: systemBars[bars ?? answers.system ?? 'android'],
  });
  if (time) await page.clock.install({ time });
};

export const test = base.extend<Fixtures>({
  openApp: async ({ context, page }, use) => {
    page.setDefaultTimeout(defaultTimeout);
    const pageErrors: string[] = [];
    context.on('weberror', (error) => pageErrors.push(String(error.error())));
    const worlds: StandIn[] = [];

    await use(async (start = {}) => {
      const standIn = await openWorld({ context, ...worldOptionsOf(start) });
      worlds.push(standIn);
      for (const [key, fault] of Object.entries(start.faults ?? {})) await standIn.on(key as EndpointKey, fault);
      await preparePhone(page, start, standIn);
      await page.goto(standIn.app);
      return standIn;
    });

    for (const world of worlds) await expectCleanEnd(world, page, pageErrors);
  },

  phone: async ({ page }, use) => {
    await use({
      set: (changes) => page.evaluate((given) => window.phone.set(given), changes),
      send: (...event) => page.evaluate((given) => window.phone.send(...given), event),
      state: () => page.evaluate(() => JSON.parse(JSON.stringify(window.phone)) as object).catch(() => ({})),
    });
  },
});
