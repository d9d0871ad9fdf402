import type { LanguageListEntry } from '@/constants/records/outlet';
import { notifications } from '@/platform/notifications';

interface Languages {
  /** The code of the guest's language: each language has a topic of that name. */
  language: string;
  languageList: Pick<LanguageListEntry, 'language'>[];
}

const ignore = () => undefined;

/** From now on, push messages to the readers of a language reach this phone in the guest's language alone. */
export const subScribeUnSubScribeForFirebaseMessaging = ({ language, languageList }: Languages) => {
  notifications.subscribe(language).catch(ignore);
  const others = languageList.filter((entry) => entry.language !== language);
  for (const other of others) notifications.unsubscribe(other.language).catch(ignore);
};
