import type { IntroTracking } from './slices/application/shellFields';
import type { AppAction } from './slices/reducerOf';
import type { RootState } from './state';
import type { StoredRecord } from './storedRecords';

/** The version of everything stored. The slices' records have none of their own. */
const VERSION = 1;

export const rootRecord = { version: VERSION };

const onlyNotificationsAsked: IntroTracking = {
  appLaunchScreen: false,
  languageScreen: false,
  locationScreen: false,
  notificationScreen: true,
  registrationComplete: false,
};

/** Records of the first version held the whole state: of that only the answer about notifications is kept. */
export const migrate = (stored: StoredRecord | undefined, initialState: RootState): StoredRecord | undefined => {
  if (!stored) return undefined;
  if (Number(stored.version) >= VERSION) return { version: stored.version };
  const { hasNotificationPermission } = (stored.applicationState ?? {}) as Partial<RootState['applicationState']>;
  return {
    ...rootRecord,
    ...initialState,
    applicationState: {
      ...initialState.applicationState,
      hasNotificationPermission,
      intro_tracking_data: onlyNotificationsAsked,
    },
  };
};

/** A migrated root record takes the place of the whole state. */
export const withMigration =
  (reducer: (state: RootState | undefined, action: AppAction) => RootState) =>
  (state: RootState | undefined, action: AppAction): RootState => {
    if (action.type !== 'persist/REHYDRATE' || action.key !== 'root' || !state) return reducer(state, action);
    const { version, ...migrated } = (action.payload ?? {}) as StoredRecord;
    return reducer({ ...state, ...migrated }, action);
  };
