import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context } from 'hono';
import { findEndpoints, type EndpointMatch } from './endpointPaths.ts';
import { delay, holdRequest, takeFault, type Fault } from './faults.ts';
import { changed } from './json.ts';
import { Refusal, type Route, WrongRequest } from './route.ts';
import { routes } from './routes.ts';
import { readShape } from './shapes.ts';
import { logRequest, type InWorld, type LoggedRequest, type Query, type World } from './worlds.ts';

const routeOf = new Map(routes.map((route) => [route.key, route]));

/** Pictures are named without an address in the restaurant's records; the app needs the whole one. */
const withAddresses = (reply: object, origin: string) =>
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

/** An id that the app did not have when it built the path leaves such a text, or the placeholder itself. */
const isGap = (id: string) => /^(undefined|null|NaN|:.*)$/.test(id);

/** Reads what was sent by the shape of its route, or tells what is wrong with the request. */
const readCall = (matches: EndpointMatch[], query: Query, body: unknown): Call | Refusal => {
  const match = matches.find(({ key }) => routeOf.has(key));
  const route = match && routeOf.get(match.key);
  if (!route) return new Refusal(`This server has no answer for ${matches.map(({ key }) => key).join(' or ')}`, 501);

  const gap = Object.entries(match.ids).find(([, id]) => isGap(id));
  if (gap) return new Refusal(`The path has "${gap[1]}" for its ${gap[0]}`, 400);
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

/** What the route says, unless it has been told to do something else. */
const replyOf = (world: World, call: Call, fault: Fault, authorization: string | null, origin: string): object => {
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
  return fault.reply ? changed<object>(reply, fault.reply) : reply;
};

const noteWrongRequest = (world: World, entry: LoggedRequest, refusal: string) => {
  entry.refusal = refusal;
  console.error(`Refused (${world.name}): ${entry.method} ${entry.path}: ${refusal}`);
};

/** In the middle of the answer: before it, browsers send the request once more by themselves. */
const dropLine = (c: Context<InWorld>) => {
  const { socket } = c.env.incoming;
  socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1000\r\n\r\n{');
};

/** What web servers note when the line has ended before the answer: the app has given the request up, say. */
const unanswered = 499;

/** Answers a request under the root of the API. */
export const answerApi = async (c: Context<InWorld>) => {
  const { world } = c.var;
  const { method } = c.req;
  const path = c.req.path.slice('/api/'.length);
  const query = queryOf(c.req.url);
  const body = await readBody(c.req.raw);
  const authorization = c.req.header('authorization') ?? null;
  const origin = new URL(c.req.url).origin;

  const { key, call } = findCall(method, path, query, body);
  const entry = logRequest(world, { key, method, path, query, body, authorization });
  c.env.outgoing.once('close', () => (entry.status ??= unanswered));
  const send = (reply: object, status = 200) => {
    entry.status = status;
    return c.body(withAddresses(reply, origin), status as 200, { 'Content-Type': 'application/json' });
  };

  try {
    if (call instanceof Refusal) {
      noteWrongRequest(world, entry, call.message);
      throw call;
    }
    const fault = takeFault(world, call.route.key);
    await delay(fault);
    if (fault.hold) await holdRequest(world, call.route.key);
    if (fault.drop) dropLine(c);
    if (fault.drop || fault.never) return RESPONSE_ALREADY_SENT;
    const answer = () => replyOf(world, call, fault, authorization, origin);
    if (fault.loseReply) answer();
    if (fault.badGateway) return c.html('<h1>504 Gateway Time-out</h1>', 504);
    if (!fault.loseReply) return send(answer());
    dropLine(c);
    return RESPONSE_ALREADY_SENT;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    if (error instanceof WrongRequest) noteWrongRequest(world, entry, error.message);
    const { message, errors, status, details } = error;
    return send({ success: false, message, errors, ...details }, status);
  }
};
