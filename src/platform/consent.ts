import { requestTracking } from './requestTracking';

let isGiven = false;
let resolveWhenGiven: () => void;
const whenGiven = new Promise<void>((resolve) => {
  resolveWhenGiven = resolve;
});

/** The guest's consent to tracking. Until it is given, `analytics` and `social` send nothing. */
export const consent = {
  /** Shows the system's tracking dialog. Resolves to "unavailable" on phones that have none. */
  request: requestTracking,
  /** Consent isn't stored here, so call this again after each launch. */
  give() {
    isGiven = true;
    resolveWhenGiven();
  },
  isGiven: () => isGiven,
  /** Resolves as soon as consent is given. Stays pending without it. */
  whenGiven: () => whenGiven,
};
