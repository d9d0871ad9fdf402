import { isRefusal } from '@/api/answers';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OutletTable, ProvisionalTable } from '@/constants/records/table';
import type { ServerId } from '@/constants/records/values';
import { isSameId, recordOrNull } from '@/constants/serverValues';

/** A dot or two would lead to another address of the server. */
export const isTableCode = (code: string) => !/^\.{0,2}$/.test(code);

export const queryTable = async (code: string, session?: ServerId) => {
  const reply = await appGetRequest<{ outlets?: OutletTable | null }>(ApiEndpoints.fetch_table_detail(code, session));
  const table = reply.data?.outlets;
  if (table?.current_session) table.current_session = recordOrNull(table.current_session);
  return reply;
};

/** Guests hold all kinds of codes up to the camera. Where nobody answers it may be one of a table. */
export const mayBeTable = async (code: string) => isTableCode(code) && !isRefusal(await queryTable(code));

/** Whether the guest's session at a table is over. One that has begun later is of strangers. */
export const isSettledSince = (table: OutletTable, session: ServerId | undefined) =>
  session !== undefined && !isSameId(table.current_session?.id, session);

/** Whether the staff has settled a table since the guest sat there. Silence settles nothing. */
export const isTableSettled = async ({ code, current_session: session }: ProvisionalTable) => {
  const table = session && (await queryTable(code, session.id)).data?.outlets;
  return Boolean(table && isSettledSince(table, session?.id));
};
