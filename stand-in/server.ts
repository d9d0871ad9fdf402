// Replaces the ordering platform's server during development. Serves the API, the app and the start page.
//   node stand-in/server.ts --port 4300 --app dist/browser
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import { buildSettings } from '../tools/settings.ts';
import { answerApi } from './api.ts';
import { appFromBundler, appFromFolder, fileIn, forwardSocket, settingsAt, withSettings } from './appPages.ts';
import { gatewayPages } from './payments/pages.ts';
import { phoneRoutes } from './phoneRoutes.ts';
import { pictureNamed } from './pictures.ts';
import { type OpenRequest, worldRoutes } from './worldRoutes.ts';
import { createWorlds, type WorldEnv } from './worlds.ts';

export interface StandInOptions {
  /** 0 picks any free port. */
  port: number;
  /** The folder with the app's finished browser build. Ignored if `appUrl` is set. */
  appFolder?: string;
  /** The URL of the bundler, for an app that is still being developed. */
  appUrl?: string;
  /** The app's build settings. */
  settings: Record<string, string>;
  /** If true, orders progress by themselves, and table requests are approved after a minute. */
  isLively: boolean;
}

const startPage = join(import.meta.dirname, 'start-page');
const restaurant = join(import.meta.dirname, 'restaurant');

const createApp = ({ appFolder, appUrl, settings, isLively }: StandInOptions) => {
  const worlds = createWorlds(isLively);
  const source = appUrl ? appFromBundler(appUrl) : appFromFolder(appFolder ?? 'dist/browser');
  const app = new Hono<WorldEnv>();

  app.post('/world', async (c) => {
    const { name, options } = await c.req.json<OpenRequest>();
    const { guest } = worlds.open(name, options).state;
    return c.json({ name, token: guest.token ?? null });
  });
  for (const path of ['/api/*', '/phone/*', '/gateway/*', '/world/*', '/world'])
    app.use(path, async (c, next) => {
      const name = c.req.header('x-world');
      const world = worlds.find(name);
      if (!world) return c.json({ success: false, message: `World "${name}" doesn't exist, or has ended` }, 410);
      c.set('world', world);
      await next();
    });

  app.all('/api/*', answerApi);
  app.route('/phone', phoneRoutes);
  app.route('/gateway', gatewayPages);
  app.route('/world', worldRoutes);

  for (const logo of ['logo.png', 'mark.png', 'club.svg'])
    app.get(`/pictures/${logo}`, async (c) => (await fileIn(restaurant, logo)) ?? c.notFound());
  app.get('/pictures/*', (c) => {
    const picture = pictureNamed(
      decodeURIComponent(c.req.path).replace(/^\/pictures\/|\.svg$/g, ''),
      c.req.query('words'),
    );
    if (!picture) return c.notFound();
    return c.body(picture, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' });
  });

  app.get('/', async (c) => (await fileIn(startPage, 'index.html')) ?? c.notFound());
  app.get(
    '/start-page/*',
    async (c) => (await fileIn(startPage, c.req.path.slice('/start-page'.length))) ?? c.notFound(),
  );

  app.get('/app', (c) => c.redirect('/app/'));
  app.get('/app/*', async (c) => {
    const page = await source.page();
    if (page === undefined) return c.text('The app is not built yet.', 503);
    return c.html(withSettings(page, settingsAt(new URL(c.req.url).origin, settings)), 200, {
      'Cache-Control': 'no-store',
    });
  });
  app.all('*', async (c) => (await source.file(c.req.path, c.req.raw)) ?? c.notFound());

  app.onError((error, c) => {
    console.error(error);
    return c.json({ success: false, message: `The stand-in server failed: ${error.message}` }, 500);
  });
  return { app, worlds };
};

export const startStandIn = async (options: StandInOptions): Promise<{ port: number; close: () => Promise<void> }> => {
  const { app, worlds } = createApp(options);
  const server = createAdaptorServer({ fetch: app.fetch });
  server.on('upgrade', (request, socket, head) => {
    if (options.appUrl) forwardSocket(options.appUrl, request, socket, head);
    else socket.destroy();
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(options.port, resolve);
  });
  const address = server.address();
  return {
    port: typeof address === 'object' && address ? address.port : options.port,
    async close() {
      worlds.close();
      const closed = new Promise((resolve) => server.close(resolve));
      if ('closeAllConnections' in server) server.closeAllConnections();
      await closed;
    },
  };
};

if (import.meta.main) {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: process.env.PORT ?? '4300' },
      app: { type: 'string', default: 'dist/browser' },
      'app-url': { type: 'string' },
      lively: { type: 'boolean', default: false },
    },
  });
  const { port } = await startStandIn({
    port: Number(values.port),
    appFolder: values.app,
    appUrl: values['app-url'],
    settings: buildSettings(),
    isLively: values.lively,
  });
  console.log(`http://localhost:${port}/`);
}
