import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { html } from 'hono/html';
import type { World, WorldEnv } from '../worlds.ts';
import { formButton, page, postToApp } from './pageFrame.ts';
import { amountOf, pay, refuse, type Transaction, transactionWith } from './transactions.ts';

interface Ending {
  /** The text of the button. */
  caption: string;
  /** `undefined` if the guest neither pays nor declines. */
  decide?: typeof pay;
  /** The last page sends a message to the app, unless it fails to load. */
  lastPage: { message: string } | 'error' | 'lost connection';
}

const success = { message: JSON.stringify({ success: true }) };
const failure = { message: JSON.stringify({ success: false }) };

/** Everything that can happen on a payment page. */
const endings = {
  paid: { caption: 'Pay', decide: pay, lastPage: success },
  refused: { caption: 'Decline', decide: refuse, lastPage: failure },
  'paid-in-words': { caption: 'Pay, but return only plain text', decide: pay, lastPage: { message: 'Thank you' } },
  'paid-as-failure': { caption: 'Pay, but report a failure', decide: pay, lastPage: failure },
  'paid-500': { caption: 'Pay, then fail with an error', decide: pay, lastPage: 'error' },
  'paid-lost': { caption: 'Pay, then drop the connection', decide: pay, lastPage: 'lost connection' },
  lost: { caption: 'Drop the connection before paying', lastPage: 'lost connection' },
} satisfies Record<string, Ending>;
type EndingName = keyof typeof endings;

const endingButton = (id: string, name: EndingName, look?: 'main') =>
  formButton(`/gateway/${id}/redirect/complete/${name}`, endings[name].caption, look);

const titles: { [kind: string]: [title: string, text: string] } = {
  bank: ['Sabarmati Bank', 'Confirm your payment to Grubvella'],
  wallet: ['Your wallet', 'Confirm your payment to Grubvella'],
  card: ['Is this you?', 'Your bank asks you to confirm this card payment'],
  hosted: ['Pay Grubvella', 'Card, UPI or net banking'],
};

/** Opens the guest's UPI app. The script leaves this page once the guest has paid or declined there. */
const upiLink = (id: string) =>
  html`<p><a href="upi://pay?pa=grubvella@bank&tr=${id}">Pay with a UPI app</a></p>
    <script>
      setInterval(async () => {
        const { state } = await (await fetch('state')).json();
        if (state !== 'open') document.querySelector(state === 'paid' ? 'button.main' : 'button:not(.main)').click();
      }, 500);
    </script>`;

const amountView = (world: World, transaction: Transaction) =>
  html`<div class="amount">₹${amountOf(world, transaction).toFixed(2)}</div>`;

const paymentPage = (world: World, transaction: Transaction, kind: string, fields: [string, string][]) => {
  const [title, text] = titles[kind] ?? ['Payment', ''];
  const { id } = transaction;
  return page(
    title,
    html`<h1>${title}</h1>
      <p>${text}</p>
      ${amountView(world, transaction)} ${endingButton(id, 'paid', 'main')} ${endingButton(id, 'refused')}
      ${kind === 'hosted' ? upiLink(id) : ''}
      <details>
        <summary>Other ways this can end</summary>
        ${(['paid-in-words', 'paid-as-failure', 'paid-500', 'paid-lost', 'lost'] as const).map((ending) =>
          endingButton(id, ending),
        )}
      </details>
      <table>
        ${fields.map(
          ([name, value]) =>
            html`<tr>
              <td>${name}</td>
              <td>${value}</td>
            </tr>`,
        )}
      </table>`,
  );
};

/** The payment pages of gateways and banks, and a UPI app for the browser. */
export const gatewayPages = new Hono<WorldEnv>()
  .all('/:id/:kind{bank|wallet|card|hosted}', async (c) => {
    const { id, kind } = c.req.param();
    const form = c.req.method === 'POST' ? Object.entries(await c.req.parseBody()) : [];
    const fields = form.map(([name, value]): [string, string] => [name, String(value)]);
    return c.html(paymentPage(c.var.world, transactionWith(c.var.world, id), kind, fields));
  })
  .get('/:id/state', (c) => c.json({ state: transactionWith(c.var.world, c.req.param('id')).state }))
  .get('/:id/receipt', (c) => {
    const { world } = c.var;
    return c.html(
      page(
        'Receipt',
        html`<h1>Receipt</h1>
          <p>Your card was charged.</p>
          ${amountView(world, transactionWith(world, c.req.param('id')))}`,
      ),
    );
  })
  .post('/:id/redirect/complete/:ending', (c) => {
    const { world } = c.var;
    const { id, ending } = c.req.param();
    const { decide, lastPage }: Ending = endings[ending as EndingName];
    decide?.(world, transactionWith(world, id));
    if (lastPage === 'lost connection') {
      c.env.incoming.socket.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    if (lastPage === 'error') return c.text('Bad gateway', 500);
    return c.html(
      page(
        'Thank you',
        html`<h1>One moment</h1>
          <p>We are taking you back.</p>
          ${postToApp(lastPage.message)}`,
      ),
    );
  })
  .get('/upi-app', (c) => {
    const { world } = c.var;
    const link = new URL(c.req.query('link') ?? 'upi://pay');
    const transaction = transactionWith(world, link.searchParams.get('tr'));
    const { id } = transaction;
    const action = (ending: string) => `/gateway/${id}/upi-app/${ending}`;
    return c.html(
      page(
        'UPI app',
        html`<h1>UPI app</h1>
          <p>To Grubvella</p>
          ${amountView(world, transaction)} ${formButton(action('paid'), 'Pay', 'main')}
          ${formButton(action('refused'), 'Decline')} ${formButton(action('left'), 'Go back without paying')}`,
      ),
    );
  })
  .post('/:id/upi-app/:ending', (c) => {
    const { world } = c.var;
    const { id, ending } = c.req.param();
    if (ending === 'paid') pay(world, transactionWith(world, id));
    if (ending === 'refused') refuse(world, transactionWith(world, id));
    return c.html(
      page(
        'UPI app',
        html`<h1>Back to Grubvella</h1>
          ${postToApp('upi-app-left')}`,
      ),
    );
  });
