import type { EndpointKey, PathIds } from './endpointPaths.ts';
import type { Read, Shape } from './shapes.ts';
import type { World } from './worlds.ts';

export interface ApiRequest<Ids, Query, Body> {
  /** The ids in the path. */
  ids: Ids;
  query: Query;
  body: Body;
  /** The language that the app shows. */
  language: string;
  /** The guest's login came with it. */
  isLoggedIn: boolean;
  /** The address under which the app reached this server. */
  origin: string;
}

/** What a route takes. Whatever it doesn't name is refused. */
export interface Accepted<Query extends Shape, Body extends Shape> {
  query?: Query;
  body?: Body;
  /** Needs the guest's login. */
  isForGuest?: boolean;
}

export interface Route extends Accepted<Shape, Shape> {
  key: EndpointKey;
  answer: (world: World, request: ApiRequest<object, object, object>) => object;
}

/** How the server answers one endpoint: the fields of the reply beside `success` and `message`. */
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

/** An answer that says no: 200 with `success` false, unless a status says else. */
export class Refusal extends Error {
  readonly status: number;
  readonly errors: Record<string, string> | undefined;
  /** What else the reply says of the reason. */
  readonly details: object;

  constructor(message: string, status = 200, errors?: Record<string, string>, details = {}) {
    super(message);
    this.status = status;
    this.errors = errors;
    this.details = details;
  }
}

/** What a world keeps under an id that the app has named. */
export const known = <Value>(values: Record<string, Value>, id: string | number, what: string): Value => {
  const value = values[id];
  if (value === undefined) throw new Refusal(`There is no ${what} ${id}`, 404);
  return value;
};

/** The app sent what no server would understand: a fault of the app, which every journey then reports. */
export class WrongRequest extends Refusal {
  constructor(message: string) {
    super(message, 400);
  }
}
