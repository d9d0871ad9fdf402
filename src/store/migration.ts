import type { IntroTracking } from './slices/application/shellFields';
import type { AppAction } from './slices/reducerOf';
import type { RootState } from './state';
import type { StoredRecord } from './storedRecords';

/** The version of all stored records. Only the root record contains it. */
const VERSION = 1;

export const rootRecord = { version: VERSION };

const onlyNotificationsAsked: IntroTracking = {
  appLaunchScreen: false,
  languageScreen: false,
  locationScreen: false,
  notificationScreen: true,
  registrationComplete: false,
};

/** The oldest root records contain the whole state. Keeps only whether the guest has allowed notifications. */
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

/** If the root record was migrated, replaces the state of all slices with it. */
export const withMigration =
  (reducer: (state: RootState | undefined, action: AppAction) => RootState) =>
  (state: RootState | undefined, action: AppAction): RootState => {
    const isRootRecord = action.type === 'persist/REHYDRATE' && action.key === 'root';
    if (!isRootRecord || !state) return reducer(state, action);
    // Without a migration, the record only contains its version, and no slice changes.
    const { version, ...migratedSlices } = (action.payload ?? {}) as StoredRecord;
    return reducer({ ...state, ...migratedSlices }, action);
  };
