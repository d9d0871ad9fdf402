/** Sends a request to the stand-in. Each `world` has its own data, and the app on this page uses the default one. */
export const callWorld = async (path, record, world = 'everyday') => {
  const reply = await fetch(`/world${path}`, {
    method: record ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', 'x-world': world },
    body: record && JSON.stringify(record),
  });
  if (!reply.ok) throw new Error(await reply.text());
  return reply.json();
};

export const changeWorld = (change) => callWorld('/change', change);
