import { createServer } from 'node:net';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, () => server.close(() => resolve(true)));
  });

const isStandIn = (port: number) =>
  fetch(`http://localhost:${port}/world`, { signal: AbortSignal.timeout(1000) }).then(
    async (reply) => 'requests' in ((await reply.json()) as object),
    () => false,
  );

/** Where the stand-in runs: at the wanted port, unless it has had to take one of the next. */
export const standInPort = async (wanted: number): Promise<number> => {
  const ports = Array.from({ length: 10 }, (_, step) => wanted + step);
  const answers = await Promise.all(ports.map((port) => isStandIn(port).catch(() => false)));
  return ports[answers.indexOf(true)] ?? wanted;
};

/** The wanted port, or the next one that nobody uses. */
export const freePort = async (wanted: number): Promise<number> => {
  for (let port = wanted; port < wanted + 200; port += 1) if (await isFree(port)) return port;
  throw new Error(`No free port between ${wanted} and ${wanted + 200}.`);
};
