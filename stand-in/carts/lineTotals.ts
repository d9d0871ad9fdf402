import { readNumber } from '../../src/constants/readNumber.ts';
import { sum } from '../money.ts';
import type { PricedLine } from './priceLines.ts';

/** The price of one unit without add-ons. Club members may pay less. */
export const usualPrice = (line: PricedLine) => readNumber(line.discounted_price ?? line.price);

/** Includes the second dish of each pair offer. */
export const allLines = (lines: PricedLine[]): PricedLine[] =>
  lines.flatMap((line) => [line, ...allLines(line.children ?? [])]);

/** The price of all units with their add-ons. Includes free units, because the offer's discount subtracts them. */
export const lineTotal = ({ quantity, promotional_quantity, customizations = [] }: PricedLine, price: number) =>
  (quantity + readNumber(promotional_quantity)) *
  (price + customizations.reduce((total, choice) => total + readNumber(choice.price), 0));

/** The total of all dishes before coupons and other cart offers. */
export const grossOf = (lines: PricedLine[]) => sum(allLines(lines).map((line) => lineTotal(line, usualPrice(line))));
