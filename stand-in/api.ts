import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context } from 'hono';
import { type EndpointMatch, findEndpoints } from './endpointPaths.ts';
import { delay, type Fault, holdRequest, takeFault } from './faults.ts';
import { withChange } from './json.ts';
import { Refusal, type Route, WrongRequest } from './route.ts';
import { routes } from './routes.ts';
import { readShape } from './shapes.ts';
import { type LoggedRequest, logRequest, type Query, type World, type WorldEnv } from './worlds.ts';

const routeOf = new Map(routes.map((route) => [route.key, route]));

/** Completes the URLs of pictures, because the restaurant's records only contain their paths. */
const withPictureUrls = (reply: object, origin: string) =>
  JSON.stringify(reply, (_, value: unknown) =>
    typeof value === 'string' && value.startsWith('/pictures/') ? origin + encodeURI(value) : value,
  );

const queryOf = (url: string): Query => {
  const { searchParams } = new URL(url);
  const names = [...new Set(searchParams.keys())];
  return Object.fromEntries(
    names.map((name) =>
      name.endsWith('[]') ? [name.slice(0, -2), searchParams.getAll(name)] : [name, searchParams.get(name) ?? ''],
    ),
  );
};

const readBody = async (request: Request): Promise<unknown> => {
  const text = await request.text();
  if (text === '') return undefined;
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
};

const isRecord = (body: unknown): body is Record<string, unknown> =>
  typeof body === 'object' && body !== null && !Array.isArray(body);

interface Call {
  route: Route;
  ids: Record<string, string>;
  query: object;
  body: object;
}

/** If the app doesn't know an id, the path contains "undefined" or a placeholder such as ":outletId" instead. */
const isMissingId = (id: string) => /^(undefined|null|NaN|:.*)$/.test(id);

/** Finds the route of a request and checks its fields. Returns a `Refusal` if there is no route or a field is wrong. */
const readCall = (matches: EndpointMatch[], query: Query, body: unknown): Call | Refusal => {
  const match = matches.find(({ key }) => routeOf.has(key));
  const route = match && routeOf.get(match.key);
  if (!route) return new Refusal(`The stand-in doesn't implement ${matches.map(({ key }) => key).join(' or ')}`, 501);

  const missing = Object.entries(match.ids).find(([, id]) => isMissingId(id));
  if (missing) return new Refusal(`The path has "${missing[1]}" for its ${missing[0]}`, 400);
  if (body !== undefined && !isRecord(body)) return new Refusal('The body must be a JSON record', 400);
  const readQuery = readShape(route.query ?? {}, query, true);
  const read = readShape(route.body ?? {}, body ?? {});
  const problems = [
    ...readQuery.problems.map((problem) => `query: ${problem}`),
    ...read.problems.map((problem) => `body: ${problem}`),
  ];
  if (problems.length > 0) return new Refusal(problems.join('; '), 400);
  return { route, ids: match.ids, query: readQuery.values, body: read.values };
};

const hasLogin = ({ state }: World, authorization: string | null) =>
  Boolean(state.guest.token) && authorization === `Bearer ${state.guest.token}`;

const refusalOf = (fault: Fault) => {
  if (fault.status === undefined && fault.refuse === undefined && !fault.errors) return undefined;
  return new Refusal(
    fault.refuse ?? 'Something went wrong on the server',
    fault.status ?? 200,
    fault.errors,
    fault.reply,
  );
};

const findCall = (method: string, path: string, query: Query, body: unknown) => {
  const { matches, methods } = findEndpoints(method, path);
  const key = matches[0]?.key ?? null;
  if (methods.length === 0) return { key, call: new Refusal(`No endpoint has the path ${path}`, 501) };
  if (!key) return { key, call: new Refusal(`${path} takes ${methods.join(' and ')}, not ${method}`, 501) };
  const call = readCall(matches, query, body);
  return { key: call instanceof Refusal ? key : call.route.key, call };
};

/** Runs the route and applies the fault. Throws a `Refusal` if either of them refuses the request. */
const runRoute = (world: World, call: Call, fault: Fault, authorization: string | null, origin: string): object => {
  const refusal = refusalOf(fault);
  if (refusal) throw refusal;
  const { route, ids, ...sent } = call;
  const isLoggedIn = hasLogin(world, authorization);
  if (route.isForGuest && !isLoggedIn) throw new Refusal('Please log in again', 401);
  const language = ids.languageCode ?? 'en';
  const reply = {
    success: true,
    message: 'Done',
    ...route.answer(world, { ids, ...sent, language, isLoggedIn, origin }),
  };
  return fault.reply ? withChange<object>(reply, fault.reply) : reply;
};

const noteWrongRequest = (world: World, entry: LoggedRequest, refusal: string) => {
  entry.refusal = refusal;
  console.error(`Refused (${world.name}): ${entry.method} ${entry.path}: ${refusal}`);
};

/** Starts a response first, because without one, browsers would repeat the request by themselves. */
const dropConnection = (c: Context<WorldEnv>) => {
  const { socket } = c.env.incoming;
  socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1000\r\n\r\n{');
};

/** The logged status if the app gets no response from the route, for example because it has cancelled the request. */
const noResponseStatus = 499;

export const answerApi = async (c: Context<WorldEnv>) => {
  const { world } = c.var;
  const { method } = c.req;
  const path = c.req.path.slice('/api/'.length);
  const query = queryOf(c.req.url);
  const body = await readBody(c.req.raw);
  const authorization = c.req.header('authorization') ?? null;
  const origin = new URL(c.req.url).origin;

  const { key, call } = findCall(method, path, query, body);
  const entry = logRequest(world, { key, method, path, query, body, authorization });
  c.env.outgoing.once('close', () => (entry.status ??= noResponseStatus));
  const send = (reply: object, status = 200) => {
    entry.status = status;
    return c.body(withPictureUrls(reply, origin), status as 200, { 'Content-Type': 'application/json' });
  };

  try {
    if (call instanceof Refusal) {
      noteWrongRequest(world, entry, call.message);
      throw call;
    }
    const fault = takeFault(world, call.route.key);
    await delay(fault);
    if (fault.hold) await holdRequest(world, call.route.key);
    if (fault.drop) dropConnection(c);
    if (fault.drop || fault.never) return RESPONSE_ALREADY_SENT;
    const answer = () => runRoute(world, call, fault, authorization, origin);
    if (fault.loseReply) answer();
    if (fault.badGateway) return c.html('<h1>504 Gateway Time-out</h1>', 504);
    if (!fault.loseReply) return send(answer());
    dropConnection(c);
    return RESPONSE_ALREADY_SENT;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    if (error instanceof WrongRequest) noteWrongRequest(world, entry, error.message);
    const { message, errors, status, details } = error;
    return send({ success: false, message, errors, ...details }, status);
  }
};
