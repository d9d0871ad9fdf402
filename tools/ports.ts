import { createServer } from 'node:net';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, () => server.close(() => resolve(true)));
  });

/** Only the stand-in reports the app's requests at this address. */
const isStandIn = async (port: number) => {
  try {
    const reply = await fetch(`http://localhost:${port}/world`, { signal: AbortSignal.timeout(1000) });
    return 'requests' in ((await reply.json()) as object);
  } catch {
    return false;
  }
};

/**
 * Returns the port of the running stand-in, which uses one of the next ports if the wanted one is taken. If it isn't
 * running, returns the wanted port.
 */
export const findStandInPort = async (wanted: number): Promise<number> => {
  const ports = Array.from({ length: 10 }, (_, step) => wanted + step);
  const found = await Promise.all(ports.map(isStandIn));
  return ports[found.indexOf(true)] ?? wanted;
};

/** Returns the wanted port, or the next free one. */
export const findFreePort = async (wanted: number): Promise<number> => {
  for (let port = wanted; port < wanted + 200; port += 1) if (await isFree(port)) return port;
  throw new Error(`No free port between ${wanted} and ${wanted + 200}.`);
};
