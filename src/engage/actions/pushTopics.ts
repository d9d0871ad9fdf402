import type { LanguageListEntry } from '@/constants/records/outlet';
import { notifications } from '@/platform/notifications';

interface Languages {
  /** The code of the guest's language, which is also the name of its push topic. */
  language: string;
  languageList: Pick<LanguageListEntry, 'language'>[];
}

const ignore = () => undefined;

/** Subscribes the phone to push messages in the guest's language, and unsubscribes it from all other languages. */
export const subScribeUnSubScribeForFirebaseMessaging = ({ language, languageList }: Languages) => {
  notifications.subscribe(language).catch(ignore);
  const others = languageList.filter((entry) => entry.language !== language);
  for (const other of others) notifications.unsubscribe(other.language).catch(ignore);
};
