import { amount, sum } from '../money.ts';
import type { PricedLine } from './priceLines.ts';

/** What everybody pays for one unit; members may pay less. */
export const usualPrice = (line: PricedLine) => amount(line.discounted_price ?? line.price);

/** The partners of an offer are bought, too. */
export const allLines = (lines: PricedLine[]): PricedLine[] =>
  lines.flatMap((line) => [line, ...allLines(line.children ?? [])]);

/** What the units of a line come to at one of its prices, free ones as well: what they save is taken off elsewhere. */
export const worth = ({ quantity, promotional_quantity, customizations = [] }: PricedLine, price: number) =>
  (quantity + amount(promotional_quantity)) *
  (price + customizations.reduce((total, choice) => total + amount(choice.price), 0));

/** The dishes together, before any offer. */
export const grossOf = (lines: PricedLine[]) => sum(allLines(lines).map((line) => worth(line, usualPrice(line))));
