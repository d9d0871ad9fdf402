import type { Page } from '@playwright/test';
import { expect, type StandIn } from './guest.ts';

/** Waits until all requests have finished and no new ones follow. */
export const waitUntilIdle = (page: Page, standIn: StandIn) =>
  expect(async () => {
    const asked = await standIn.requests();
    expect(asked.filter(({ status }) => status === null)).toEqual([]);
    await page.waitForTimeout(500);
    expect(await standIn.requests()).toHaveLength(asked.length);
  }).toPass();
