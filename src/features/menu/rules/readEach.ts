import { report } from '@/api/report';

/** One broken record must not take the rest of the menu away. */
export const readEach = <Entry, Result>(
  entries: Entry[] | null | undefined,
  tag: string,
  read: (entry: Entry) => Result | undefined,
): Result[] => {
  const results: Result[] = [];
  for (const entry of entries ?? []) {
    try {
      const result = read(entry);
      if (result) results.push(result);
    } catch (error) {
      report(tag, error);
    }
  }
  return results;
};
