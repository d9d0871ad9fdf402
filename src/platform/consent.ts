import { requestTracking } from './requestTracking';

let isGiven = false;
let settle: () => void;
const whenGiven = new Promise<void>((resolve) => {
  settle = resolve;
});

/** Whether outside providers may learn about the guest. Until it is given, `analytics` and `social` send nothing. */
export const consent = {
  /** The system's own question about tracking. On phones without it the answer is "unavailable". */
  request: requestTracking,
  /** Lets the providers start. It is not remembered: each start of the app decides anew. */
  give() {
    isGiven = true;
    settle();
  },
  isGiven: () => isGiven,
  /** For what a provider has to be told as soon as it may be. Without consent this never comes. */
  whenGiven: () => whenGiven,
};
