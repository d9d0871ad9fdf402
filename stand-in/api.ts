import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context } from 'hono';
import { type EndpointMatch, findEndpoints } from './endpointPaths.ts';
import { type Fault, holdRequest, sleep, takeFault } from './faults.ts';
import { isRecord, withChange } from './json.ts';
import { Refusal, type Route, WrongRequest } from './route.ts';
import { routes } from './routes.ts';
import { readShape } from './shapes.ts';
import { logRequest, type Query, type World, type WorldEnv } from './worlds.ts';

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

interface Call {
  route: Route;
  ids: Record<string, string>;
  query: object;
  body: object;
}

/** If the app doesn't know an id, the path contains "undefined" or a placeholder such as ":outletId" instead. */
const isMissingId = (id: string) => /^(undefined|null|NaN|:.*)$/.test(id);

/** Checks the fields of a request. Returns a `WrongRequest` if it can't be answered. */
const readCall = ({ key, ids }: EndpointMatch, query: Query, body: unknown): Call | WrongRequest => {
  const route = routeOf.get(key);
  if (!route) return new WrongRequest(`The stand-in doesn't implement ${key}`, 501);

  const missingId = Object.entries(ids).find(([, id]) => isMissingId(id));
  if (missingId) return new WrongRequest(`The path has "${missingId[1]}" for its ${missingId[0]}`);
  if (body !== undefined && !isRecord(body)) return new WrongRequest('The body must be a JSON record');
  const checkedQuery = readShape(route.query ?? {}, query, true);
  const checkedBody = readShape(route.body ?? {}, body ?? {});
  const problems = [
    ...checkedQuery.problems.map((problem) => `query: ${problem}`),
    ...checkedBody.problems.map((problem) => `body: ${problem}`),
  ];
  if (problems.length > 0) return new WrongRequest(problems.join('; '));
  return { route, ids, query: checkedQuery.values, body: checkedBody.values };
};

/** Returns a `WrongRequest` instead of throwing it, because the request has to be logged first. */
const findCall = (method: string, path: string, query: Query, body: unknown) => {
  const { matches, methods } = findEndpoints(method, path);
  // Some endpoints share method and path, and the stand-in may only implement one of them.
  const match = matches.find(({ key }) => routeOf.has(key)) ?? matches[0];
  if (match) return { key: match.key, call: readCall(match, query, body) };
  const isKnownPath = methods.length > 0;
  const problem = isKnownPath
    ? `${path} takes ${methods.join(' and ')}, not ${method}`
    : `No endpoint has the path ${path}`;
  return { key: null, call: new WrongRequest(problem, 501) };
};

const refusalOf = ({ status, refuse, errors, reply }: Fault) => {
  if (status === undefined && refuse === undefined && !errors) return undefined;
  return new Refusal(refuse ?? 'Something went wrong on the server', status ?? 200, { errors, ...reply });
};

/** Runs the route and applies the fault. Throws a `Refusal` if either of them refuses the request. */
const runRoute = (world: World, call: Call, fault: Fault, authorization: string | null, origin: string): object => {
  const refusal = refusalOf(fault);
  if (refusal) throw refusal;
  const { route, ids, query, body } = call;
  const { token } = world.state.guest;
  const isLoggedIn = Boolean(token) && authorization === `Bearer ${token}`;
  if (route.needsLogin && !isLoggedIn) throw new Refusal('Please log in again', 401);
  const language = ids.languageCode ?? 'en';
  const fields = route.answer(world, { ids, query, body, language, isLoggedIn, origin });
  const reply = { success: true, message: 'Done', ...fields };
  return fault.reply ? withChange<object>(reply, fault.reply) : reply;
};

/** Starts a response before closing the connection, because browsers would otherwise repeat the request. */
const dropConnection = (c: Context<WorldEnv>) => {
  c.env.incoming.socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1000\r\n\r\n{');
  return RESPONSE_ALREADY_SENT;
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
  const sendGatewayError = () => c.html('<h1>504 Gateway Time-out</h1>', 504);

  try {
    if (call instanceof WrongRequest) throw call;
    const fault = takeFault(world, call.route.key);
    if (fault.wait) await sleep(fault.wait);
    if (fault.hold) await holdRequest(world, call.route.key);

    // With these faults, the request has no effect.
    if (fault.drop) return dropConnection(c);
    if (fault.never) return RESPONSE_ALREADY_SENT;
    if (fault.badGateway && !fault.loseReply) return sendGatewayError();

    const reply = runRoute(world, call, fault, authorization, origin);
    if (fault.badGateway) return sendGatewayError();
    return fault.loseReply ? dropConnection(c) : send(reply);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    const { message, status, fields } = error;
    if (error instanceof WrongRequest) {
      entry.refusal = message;
      console.error(`Refused (${world.name}): ${method} ${path}: ${message}`);
    }
    return send({ success: false, message, ...fields }, status);
  }
};
