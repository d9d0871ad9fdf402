import { readFile } from 'node:fs/promises';
import { request as nodeRequest } from 'node:http';
import type { IncomingMessage } from 'node:http';
import { extname, join, normalize } from 'node:path';
import type { Duplex } from 'node:stream';

const types: Record<string, string> = {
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

/** A file of a folder, or nothing; never one outside of it. */
export const fileIn = async (folder: string, path: string): Promise<Response | undefined> => {
  try {
    const file = join(folder, normalize(`/${decodeURIComponent(path)}`));
    return new Response(await readFile(file), {
      headers: { 'Content-Type': types[extname(file)] ?? 'application/octet-stream', 'Cache-Control': 'no-cache' },
    });
  } catch {
    return undefined;
  }
};

/** The settings as the app at this address needs them: every address of the server is the one it was reached by. */
export const settingsAt = (origin: string, settings: Record<string, string>): Record<string, string> => {
  const base = settings.BASE_URL ?? '';
  const written = URL.canParse(base) ? new URL(base).origin : undefined;
  const moved = Object.entries(settings).map(([name, value]) => [
    name,
    written && value.startsWith(`${written}/`) ? origin + value.slice(written.length) : value,
  ]);
  return { ...Object.fromEntries(moved), BASE_URL: `${origin}/api/` };
};

/** Puts the settings before every script of the page. */
export const withSettings = (page: string, settings: Record<string, string>) => {
  const text = JSON.stringify(settings).replaceAll('<', '\\u003c');
  return page.replace(/<head[^>]*>/i, (head) => `${head}<script>window.buildSettings = ${text}</script>`);
};

/** Where the app's page and files come from: a finished build, or the bundler that is building it. */
export interface AppSource {
  page: () => Promise<string | undefined>;
  file: (path: string, request: Request) => Promise<Response | undefined>;
}

export const builtApp = (folder: string): AppSource => ({
  page: async () => (await fileIn(folder, 'index.html'))?.text(),
  file: (path) => fileIn(folder, path),
});

export const growingApp = (bundler: string): AppSource => ({
  async page() {
    const reply = await fetch(bundler).catch(() => undefined);
    return reply?.ok ? reply.text() : undefined;
  },
  async file(path, request) {
    const headers = new Headers(request.headers);
    // The bundler answers its own address only, and what comes back is unpacked already.
    for (const name of ['host', 'accept-encoding', 'connection']) headers.delete(name);
    if (headers.has('origin')) headers.set('origin', new URL(bundler).origin);
    const body = ['GET', 'HEAD'].includes(request.method) ? undefined : await request.arrayBuffer();
    const url = new URL(path + new URL(request.url).search, bundler);
    const reply = await fetch(url, { method: request.method, headers, body });
    const kept = new Headers(reply.headers);
    for (const name of ['content-encoding', 'content-length', 'transfer-encoding', 'connection']) kept.delete(name);
    return new Response(reply.body, { status: reply.status, headers: kept });
  },
});

/** Hands a web socket on to the bundler: it tells the running app what has changed. */
export const passSocket = (bundler: string, request: IncomingMessage, socket: Duplex, head: Buffer) => {
  const { origin, hostname, port } = new URL(bundler);
  const headers = { ...request.headers, host: `${hostname}:${port}`, origin };
  const onward = nodeRequest({ hostname, port, path: request.url, headers });
  onward.on('upgrade', (reply, far, farHead) => {
    const lines = Object.entries(reply.headers).map(([name, value]) => `${name}: ${String(value)}`);
    socket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`);
    far.unshift(farHead);
    socket.unshift(head);
    far.on('error', () => socket.destroy());
    socket.on('error', () => far.destroy());
    far.pipe(socket).pipe(far);
  });
  onward.on('response', () => socket.destroy());
  onward.on('error', () => socket.destroy());
  onward.end();
};
