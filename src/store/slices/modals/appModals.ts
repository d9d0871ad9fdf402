import type { Changes } from '../reducerOf';

/** Modals for login, profile, legal texts, language and updates. */
export interface AppModals {
  isShowLoginModal: boolean;
  /** Prefills the login, but only if it starts with `loginCountryCode`. */
  loginNumber: string;
  loginCountryCode: string;
  /** The route to open after a login. */
  nextScreenAfterLogin?: string | null;
  isVisibleSignUpModal: boolean;
  isShowUpdateModal: boolean;
  isVisibleAccountDeletionTermsModal: boolean;
  isShowTermsModal: boolean;
  /** The text of the link that the guest pressed. It decides which legal text is shown. */
  termsModalType?: string | null;

  isShowLanguageSelectionModal: boolean;
  /** The route to open afterwards. If there is one, the guest can't close the modal without selecting a language. */
  nextScreenAfterLanguageSelection?: string | null;
  isVisibleAppUpdateModal: boolean;
  /** True if the installed version is too old. The app then only offers the update from the app store. */
  isNativeForceUpdate: boolean;
  /** The newest version in the app store. Empty if it isn't known yet. */
  storeVersion: string;
  isVisibleAppDevelopmentSettingModal: boolean;
  isVisibleFrenchiseeInquaryModal: boolean;
}

interface Visibility {
  isVisible: boolean;
}

export interface AppModalPayloads {
  /** Without a number or calling code, the previous ones stay. */
  TOGGLE_LOGIN_MODAL: (Visibility & { number?: string | null; countryCode?: string | null }) | false;
  SET_LOGIN_NAVIGATION_SCREEN: string | null | undefined;
  TOGGLE_SIGNUP_MODAL: Visibility | false | undefined;
  TOGGLE_UPDATE_MODAL: boolean;
  TOGGLE_ACCOUNT_DELETION_TERMS_MODAL: Visibility;
  TOGGLE_TERMS_MODAL: { visible: boolean; type?: string | null };
  TOGGLE_LANGUAGE_SELECTION_MODAL: { params: boolean; nextScreenAfterLanguageSelection?: string | null };
  TOGGLE_APP_UPDATE_MODAL: Visibility & { isMandatoryUpdate?: boolean };
  SET_IS_NATIVE_UPDATE: boolean;
  SET_STORE_VERSION: string;
  TOGGLE_APP_DEVELOPMENT_MODE_SETTING_MODAL: Visibility;
  TOGGLE_FRENCHISEE_INQUARY_MODAL: Visibility;
  LOGOUT_COMPLETE: undefined;
}

export const appModals: AppModals = {
  isShowLoginModal: false,
  loginNumber: '',
  loginCountryCode: '+91',
  nextScreenAfterLogin: null,
  isVisibleSignUpModal: false,
  isShowUpdateModal: false,
  isVisibleAccountDeletionTermsModal: false,
  isShowTermsModal: false,
  termsModalType: null,

  isShowLanguageSelectionModal: false,
  nextScreenAfterLanguageSelection: '',
  isVisibleAppUpdateModal: false,
  isNativeForceUpdate: false,
  storeVersion: '',
  isVisibleAppDevelopmentSettingModal: false,
  isVisibleFrenchiseeInquaryModal: false,
};

export const appModalChanges: Changes<AppModals, AppModalPayloads> = {
  TOGGLE_LOGIN_MODAL: (state, login) =>
    login
      ? {
          isShowLoginModal: login.isVisible,
          loginNumber: login.number || state.loginNumber,
          loginCountryCode: login.countryCode || state.loginCountryCode,
        }
      : { isShowLoginModal: false },
  SET_LOGIN_NAVIGATION_SCREEN: (_, nextScreenAfterLogin) => ({ nextScreenAfterLogin }),
  TOGGLE_SIGNUP_MODAL: (_, signUp) => ({ isVisibleSignUpModal: Boolean(signUp && signUp.isVisible) }),
  TOGGLE_UPDATE_MODAL: (_, isShowUpdateModal) => ({ isShowUpdateModal }),
  TOGGLE_ACCOUNT_DELETION_TERMS_MODAL: (_, { isVisible }) => ({
    isVisibleAccountDeletionTermsModal: isVisible,
    isShowUpdateModal: false,
  }),
  TOGGLE_TERMS_MODAL: (_, { visible, type }) => ({ isShowTermsModal: visible, termsModalType: type }),
  TOGGLE_LANGUAGE_SELECTION_MODAL: (_, { params, nextScreenAfterLanguageSelection }) => ({
    isShowLanguageSelectionModal: params,
    nextScreenAfterLanguageSelection,
  }),
  TOGGLE_APP_UPDATE_MODAL: (_, { isVisible }) => ({ isVisibleAppUpdateModal: isVisible }),
  SET_IS_NATIVE_UPDATE: (_, isNativeForceUpdate) => ({ isNativeForceUpdate }),
  SET_STORE_VERSION: (_, storeVersion) => ({ storeVersion }),
  TOGGLE_APP_DEVELOPMENT_MODE_SETTING_MODAL: (_, { isVisible }) => ({ isVisibleAppDevelopmentSettingModal: isVisible }),
  TOGGLE_FRENCHISEE_INQUARY_MODAL: (_, { isVisible }) => ({ isVisibleFrenchiseeInquaryModal: isVisible }),
  // The next login must not show this guest's number or open the screen that they wanted to see.
  LOGOUT_COMPLETE: () => ({
    loginNumber: appModals.loginNumber,
    loginCountryCode: appModals.loginCountryCode,
    nextScreenAfterLogin: null,
  }),
};
