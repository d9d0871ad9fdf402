import { report } from '@/api/report';

/** Reports and skips damaged records, so that they only affect a small part of the menu. */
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
