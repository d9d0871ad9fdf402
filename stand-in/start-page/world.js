/** Asks the world of the app that runs on this page, or another one by its name. */
export const ask = async (path, record, world = 'everyday') => {
  const reply = await fetch(`/world${path}`, {
    method: record ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', 'x-world': world },
    body: record && JSON.stringify(record),
  });
  if (!reply.ok) throw new Error(await reply.text());
  return reply.json();
};

export const changeWorld = (change) => ask('/change', change);
