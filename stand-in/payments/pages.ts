import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { World, WorldEnv } from '../worlds.ts';
import { amountOf, pay, refuse, type Transaction, transactionWith } from './transactions.ts';

type Markup = ReturnType<typeof html>;

const page = (title: string, body: Markup) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          body {
            margin: 0;
            padding: 24px;
            font:
              16px/1.45 system-ui,
              sans-serif;
            color: #1c2733;
            background: #f4f7fb;
          }
          main {
            max-width: 420px;
            margin: 0 auto;
            padding: 24px;
            border-radius: 14px;
            background: #fff;
          }
          h1 {
            margin: 0 0 4px;
            font-size: 20px;
          }
          p {
            margin: 0 0 16px;
            color: #51606f;
          }
          .amount {
            margin: 20px 0;
            font-size: 34px;
            font-weight: 700;
            color: #1c2733;
          }
          button {
            display: block;
            box-sizing: border-box;
            width: 100%;
            min-height: 48px;
            margin: 10px 0 0;
            padding: 8px;
            border: 1px solid #b9c6d4;
            border-radius: 10px;
            background: #fff;
            color: #1c2733;
            font: inherit;
            cursor: pointer;
          }
          button.main {
            border-color: #14568f;
            background: #14568f;
            color: #fff;
            font-weight: 600;
          }
          details {
            margin-top: 24px;
            color: #51606f;
          }
          summary {
            min-height: 32px;
            cursor: pointer;
          }
          table {
            width: 100%;
            margin-top: 16px;
            font-size: 13px;
          }
          td {
            padding: 3px 0;
            overflow-wrap: anywhere;
          }
        </style>
      </head>
      <body>
        <main>${body}</main>
      </body>
    </html>`;

/** Sends a message to the app, which shows these pages in a web view or frame. */
const postToApp = (message: string) =>
  html`<script>
    (window.ReactNativeWebView ?? parent).postMessage(${raw(JSON.stringify(message))}, '*');
  </script>`;

/** Everything that can happen on a payment page, with the text of its button. */
const endings = {
  paid: 'Pay',
  refused: 'Decline',
  'paid-in-words': 'Pay, but return only plain text',
  'paid-early': 'Pay, but report a failure',
  'paid-500': 'Pay, then fail with an error',
  'paid-lost': 'Pay, then drop the connection',
  lost: 'Drop the connection before paying',
} as const;
type Ending = keyof typeof endings;

const button = (id: string, ending: Ending, caption: string = endings[ending], look = '') =>
  html`<form method="post" action="/gateway/${id}/redirect/complete/${ending}">
    <button class="${look}">${caption}</button>
  </form>`;

const titles: { [kind: string]: [string, string] } = {
  bank: ['Sabarmati Bank', 'Confirm your payment to Grubvella'],
  wallet: ['Your wallet', 'Confirm your payment to Grubvella'],
  card: ['Is this you?', 'Your bank asks you to confirm this card payment'],
  hosted: ['Pay Grubvella', 'Card, UPI or net banking'],
};

/** Checks regularly whether the guest has paid or declined in their UPI app, and then leaves the page. */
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
      ${amountView(world, transaction)} ${button(id, 'paid', 'Pay', 'main')} ${button(id, 'refused')}
      ${kind === 'hosted' ? upiLink(id) : ''}
      <details>
        <summary>Other ways this can end</summary>
        ${(['paid-in-words', 'paid-early', 'paid-500', 'paid-lost', 'lost'] as const).map((ending) => button(id, ending))}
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
  .all('/:id/:place{bank|wallet|card|hosted}', async (c) => {
    const { id, place } = c.req.param();
    const form = c.req.method === 'POST' ? Object.entries(await c.req.parseBody()) : [];
    const fields = form.map(([name, value]): [string, string] => [name, String(value)]);
    return c.html(paymentPage(c.var.world, transactionWith(c.var.world, id), place, fields));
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
    const transaction = transactionWith(world, id);
    if (ending.startsWith('paid')) pay(world, transaction);
    if (ending === 'refused') refuse(world, transaction);
    if (ending.endsWith('lost')) {
      c.env.incoming.socket.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    if (ending === 'paid-500') return c.text('Bad gateway', 500);
    const message = ending === 'paid-in-words' ? 'Thank you' : JSON.stringify({ success: ending === 'paid' });
    return c.html(
      page(
        'Thank you',
        html`<h1>One moment</h1>
          <p>We are taking you back.</p>
          ${postToApp(message)}`,
      ),
    );
  })
  .get('/upi-app', (c) => {
    const { world } = c.var;
    const link = new URL(c.req.query('link') ?? 'upi://pay');
    const transaction = transactionWith(world, link.searchParams.get('tr'));
    const { id } = transaction;
    const upiButton = (ending: string, caption: string, look = '') =>
      html`<form method="post" action="/gateway/${id}/upi-app/${ending}">
        <button class="${look}">${caption}</button>
      </form>`;
    return c.html(
      page(
        'UPI app',
        html`<h1>UPI app</h1>
          <p>To Grubvella</p>
          ${amountView(world, transaction)} ${upiButton('paid', 'Pay', 'main')} ${upiButton('refused', 'Decline')}
          ${upiButton('left', 'Go back without paying')}`,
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
