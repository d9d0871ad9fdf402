/** Sends the stand-in server what phones send to services such as analytics. Never rejects. */
export const sendToStandIn = async (path: string, record: object) => {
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

export const queryStandIn = async <Answer>(path: string): Promise<Answer> => {
  const response = await fetch(`/phone/${path}`);
  if (!response.ok) throw new Error(`/phone/${path} answered ${response.status}`);
  return (await response.json()) as Answer;
};
