import { isRefusal } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import type { ApiFailure } from '@/api/results';
import { ApiEndpoints } from '@/api/endpoints';
import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { isSameId, recordOrNull } from '@/constants/serverValues';

/** The code is part of the request's path, where an empty code, "." or ".." would lead to another endpoint. */
const isSafeTableCode = (code: string) => !/^\.{0,2}$/.test(code);

const notFound: ApiFailure = { success: false, msg: '', isNetworkError: false, error: { status: 404 } };

export const queryTable = async (code: string, session?: ServerId) => {
  if (!isSafeTableCode(code)) return notFound;
  const reply = await appGetRequest<{ outlets?: OutletTable | null }>(ApiEndpoints.fetch_table_detail(code, session));
  const table = reply.data?.outlets;
  if (table?.current_session) table.current_session = recordOrNull(table.current_session);
  return reply;
};

/** Resolves to false if a scanned code isn't a table's, and to true if it is or if the server doesn't answer. */
export const queryIsTable = async (code: string) => !isRefusal(await queryTable(code));

/** Returns true if the guest's session is over. A newer session at the same table belongs to other guests. */
export const hasSessionEnded = (table: OutletTable, session: ServerId | undefined) =>
  session !== undefined && !isSameId(table.current_session?.id, session);

/** Resolves to true if the staff has settled the guest's session, and to false if the server doesn't answer. */
export const queryIsTableSettled = async ({ code, current_session: session }: ProvisionalTable) => {
  const table = session && (await queryTable(code, session.id)).data?.outlets;
  return Boolean(table && hasSessionEnded(table, session?.id));
};
