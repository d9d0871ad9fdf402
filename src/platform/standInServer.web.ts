/** Sends to the stand-in server what a phone would send to one of its services. A lost record disturbs nobody. */
export const tellStandIn = async (path: string, record: object) => {
  try {
    await fetch(`/phone/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(record),
      keepalive: true,
    });
  } catch {
    // The server is down, or the browser is offline.
  }
};

export const askStandIn = async <Answer>(path: string): Promise<Answer> => {
  const response = await fetch(`/phone/${path}`);
  if (!response.ok) throw new Error(`/phone/${path} answered ${response.status}`);
  return (await response.json()) as Answer;
};
