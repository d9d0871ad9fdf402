import { html, raw } from 'hono/html';

export type Markup = ReturnType<typeof html>;

export const page = (title: string, body: Markup) =>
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
export const postToApp = (message: string) =>
  html`<script>
    (window.ReactNativeWebView ?? parent).postMessage(${raw(JSON.stringify(message))}, '*');
  </script>`;

/** A button that sends an empty form to `action`. */
export const formButton = (action: string, caption: string, look: '' | 'main' = '') =>
  html`<form method="post" action="${action}">
    <button class="${look}">${caption}</button>
  </form>`;
