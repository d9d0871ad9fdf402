import { readFile } from 'node:fs/promises';
import { request as nodeRequest } from 'node:http';
import type { IncomingMessage } from 'node:http';
import { extname, join, normalize } from 'node:path';
import type { Duplex } from 'node:stream';

const contentTypes: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Returns `undefined` if the folder doesn't contain the file. Paths can't lead out of the folder. */
export const fileIn = async (folder: string, path: string): Promise<Response | undefined> => {
  try {
    const file = join(folder, normalize(`/${decodeURIComponent(path)}`));
    return new Response(await readFile(file), {
      headers: {
        'Content-Type': contentTypes[extname(file)] ?? 'application/octet-stream',
        'Cache-Control': 'no-cache',
      },
    });
  } catch {
    return undefined;
  }
};

/** Points all settings with the server's URL to `origin`, the address at which the browser reaches this server. */
export const settingsAt = (origin: string, settings: Record<string, string>): Record<string, string> => {
  const base = settings.BASE_URL ?? '';
  const oldOrigin = URL.canParse(base) ? new URL(base).origin : undefined;
  const moved = Object.entries(settings).map(([name, value]) => [
    name,
    oldOrigin && value.startsWith(`${oldOrigin}/`) ? origin + value.slice(oldOrigin.length) : value,
  ]);
  return { ...Object.fromEntries(moved), BASE_URL: `${origin}/api/` };
};

/** Puts the settings before the page's other scripts, because the app reads them when it starts. */
export const withSettings = (page: string, settings: Record<string, string>) => {
  const text = JSON.stringify(settings).replaceAll('<', '\\u003c');
  return page.replace(/<head[^>]*>/i, (head) => `${head}<script>window.buildSettings = ${text}</script>`);
};

/** Supplies the app's page and files, either from a finished build or from the bundler. */
export interface AppSource {
  page: () => Promise<string | undefined>;
  file: (path: string, request: Request) => Promise<Response | undefined>;
}

export const appFromFolder = (folder: string): AppSource => ({
  page: async () => (await fileIn(folder, 'index.html'))?.text(),
  file: (path) => fileIn(folder, path),
});

export const appFromBundler = (bundler: string): AppSource => ({
  async page() {
    const reply = await fetch(bundler).catch(() => undefined);
    return reply?.ok ? reply.text() : undefined;
  },
  async file(path, request) {
    const headers = new Headers(request.headers);
    // These headers are about the browser's connection to this server. `fetch` sets its own for the bundler, which only
    // accepts requests to its own host.
    for (const name of ['host', 'accept-encoding', 'connection']) headers.delete(name);
    if (headers.has('origin')) headers.set('origin', new URL(bundler).origin);
    const body = ['GET', 'HEAD'].includes(request.method) ? undefined : await request.arrayBuffer();
    const url = new URL(path + new URL(request.url).search, bundler);
    const reply = await fetch(url, { method: request.method, headers, body });
    // `fetch` has already unpacked the body, so these headers no longer match it.
    const replyHeaders = new Headers(reply.headers);
    for (const name of ['content-encoding', 'content-length', 'transfer-encoding', 'connection'])
      replyHeaders.delete(name);
    return new Response(reply.body, { status: reply.status, headers: replyHeaders });
  },
});

/** Connects the app's web socket to the bundler, which uses it to update the running app after code changes. */
export const forwardSocket = (bundler: string, request: IncomingMessage, appSocket: Duplex, firstAppData: Buffer) => {
  const { origin, hostname, port } = new URL(bundler);
  const headers = { ...request.headers, host: `${hostname}:${port}`, origin };
  const forwarded = nodeRequest({ hostname, port, path: request.url, headers });
  forwarded.on('upgrade', (reply, bundlerSocket, firstBundlerData) => {
    const lines = Object.entries(reply.headers).map(([name, value]) => `${name}: ${String(value)}`);
    appSocket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`);
    bundlerSocket.unshift(firstBundlerData);
    appSocket.unshift(firstAppData);
    bundlerSocket.on('error', () => appSocket.destroy());
    appSocket.on('error', () => bundlerSocket.destroy());
    bundlerSocket.pipe(appSocket).pipe(bundlerSocket);
  });
  forwarded.on('response', () => appSocket.destroy());
  forwarded.on('error', () => appSocket.destroy());
  forwarded.end();
};
