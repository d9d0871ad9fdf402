import { expect as usualExpect, type Page, test as base } from '@playwright/test';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import type { Fault } from '../stand-in/faults.ts';
import type { WorldState } from '../stand-in/state.ts';
import type { BrowserPhone, PhoneAnswers } from '../src/platform/browserPhone.web.ts';
import type { RootState } from '../src/store/state.ts';
import { buildSettings } from '../tools/settings.ts';
import { openWorld } from './standIn.ts';
import { findUnderBars } from './underBars.ts';

/** The first screen of a test loads the whole app, and other tests do so at the same time. */
const patience = 10_000;
export const expect = usualExpect.configure({ timeout: patience });

/** For `time`: a Friday on which every outlet is open. */
export const lunchtime = '2027-03-05T13:00:00+05:30';

export type StandIn = Awaited<ReturnType<typeof openWorld>>;
type WorldOptions = Omit<NonNullable<Parameters<typeof openWorld>[0]>, 'context'>;

/** Status bar and three buttons; notch and home indicator. */
const barsOf = { android: { top: 24, bottom: 48 }, ios: { top: 59, bottom: 34 } };

interface Start extends WorldOptions {
  /** The first run lies behind the guest, who allows messages and stands near the Riverfront outlet. */
  isReturning?: boolean;
  /** What the phone says, where it is not the usual, and which bars lie over its screen if not those of its system. */
  phone?: Partial<PhoneAnswers> & { bars?: keyof typeof barsOf };
  /** What else an earlier visit has left on the phone. */
  stored?: { [Slice in keyof RootState]?: Partial<RootState[Slice]> };
  /** What routes do instead of their usual answer, from the first request on. */
  faults?: { [Key in EndpointKey]?: Fault };
  /** The phone's clock at the start. It runs on; `page.clock` turns it. */
  time?: string;
}

export interface Phone {
  set: (changes: Partial<PhoneAnswers>) => Promise<void>;
  send: (...event: Parameters<BrowserPhone['send']>) => Promise<void>;
  /** What it says and has been told; nothing while the app restarts. */
  state: () => Promise<Partial<BrowserPhone>>;
}

interface Fixtures {
  /** Opens the app on a phone, and with a server, of this test's own. */
  openApp: (start?: Start) => Promise<StandIn>;
  phone: Phone;
}

const newPhone: Partial<PhoneAnswers> = { locationPermission: 'undetermined' };
const knownPhone: Partial<PhoneAnswers> = {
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

/** What earlier visits have left on the phone. */
const storedRecords = ({ isReturning, isLoggedIn, stored }: Start, state: WorldState) => {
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

/** What must be true after every journey. */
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

export const test = base.extend<Fixtures>({
  openApp: async ({ context, page }, use) => {
    page.setDefaultTimeout(patience);
    const pageErrors: string[] = [];
    context.on('weberror', (error) => pageErrors.push(String(error.error())));
    const worlds: StandIn[] = [];

    await use(async (start = {}) => {
      const { isReturning, phone: { bars, ...answers } = {}, stored, faults = {}, time, ...options } = start;
      const standIn = await openWorld({ context, ...options });
      worlds.push(standIn);
      for (const [key, fault] of Object.entries(faults)) await standIn.on(key as EndpointKey, fault);

      const localStorage = storedRecords(start, await standIn.state());
      await context.setStorageState({ cookies: [], origins: [{ origin: new URL(standIn.app).origin, localStorage }] });
      await context.addInitScript(
        (said) => {
          window.phone = said as BrowserPhone;
          // The phone notes which addresses the app opens. Nobody follows them.
          window.open = () => null;
        },
        { ...(isReturning ? knownPhone : newPhone), ...answers },
      );
      const browser = await context.newCDPSession(page);
      await browser.send('Emulation.setSafeAreaInsetsOverride', {
        insets: barsOf[bars ?? answers.system ?? 'android'],
      });
      if (time) await page.clock.install({ time });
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
