import type { EndpointKey, PathIds } from './endpointPaths.ts';
import type { Read, Shape } from './shapes.ts';
import type { World } from './worlds.ts';

export interface ApiRequest<Ids, Query, Body> {
  /** From the path. */
  ids: Ids;
  query: Query;
  body: Body;
  /** The language code from the path. */
  language: string;
  /** True if the request contains the guest's valid login token. */
  isLoggedIn: boolean;
  /** The origin of the URL at which the app has reached this server. */
  origin: string;
}

/** The fields that a route accepts. Requests with other fields are refused. */
export interface Accepted<Query extends Shape, Body extends Shape> {
  query?: Query;
  body?: Body;
  /** Refuses guests who aren't logged in. */
  needsLogin?: boolean;
}

export interface Route extends Accepted<Shape, Shape> {
  key: EndpointKey;
  answer: (world: World, request: ApiRequest<object, object, object>) => object;
}

/** Defines an endpoint's response. `answer` returns its fields, without `success` and `message`. */
export const route = <
  Key extends EndpointKey,
  const Query extends Shape = Record<never, never>,
  const Body extends Shape = Record<never, never>,
>(
  key: Key,
  answer: (world: World, request: ApiRequest<PathIds<Key>, Read<Query>, Read<Body>>) => object | void,
  accepted: Accepted<Query, Body> = {},
): Route => ({
  ...accepted,
  key,
  answer: (world, request) => answer(world, request as ApiRequest<PathIds<Key>, Read<Query>, Read<Body>>) ?? {},
});

/** Thrown to respond with `success: false`. The default status is 200. */
export class Refusal extends Error {
  readonly status: number;
  /** Additional fields for the response, such as `errors` with a message for each invalid form field. */
  readonly fields: object;

  constructor(message: string, status = 200, fields = {}) {
    super(message);
    this.status = status;
    this.fields = fields;
  }
}

/** Looks up a record by an id from the app. Throws a `Refusal` with status 404 if there is none. */
export const lookUp = <Value>(values: Record<string, Value>, id: string | number, what: string): Value => {
  const value = values[id];
  if (value === undefined) throw new Refusal(`There is no ${what} ${id}`, 404);
  return value;
};

/** Thrown for requests that only a bug in the app can cause. Browser tests fail if there are any. */
export class WrongRequest extends Refusal {
  constructor(message: string, status = 400) {
    super(message, status);
  }
}
