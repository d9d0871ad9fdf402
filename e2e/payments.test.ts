import { expect, test } from './guest.ts';
import { gatewayOf, openPaymentOptions, ways } from './paying.ts';
import { withCart } from './paying.ts';

for (const [way, choose] of Object.entries(ways))
  test(`a cart is paid by ${way} and becomes one order`, async ({ page, openApp, phone }) => {
    const standIn = await openApp(withCart);
    await openPaymentOptions(page, phone);
    await choose(page, standIn);
    await gatewayOf(page, way).getByRole('button', { name: 'Pay', exact: true }).click();

    await expect(page.getByRole('status').getByText('Order placed')).toBeVisible();
    expect(await standIn.books()).toEqual({
      lines: [{ thing: 'cart 8101', owed: 514.9, taken: [514.9], orders: [expect.any(Number)] }],
      complaints: [],
    });
  });
