import { isLastGatewayPage, pageRequest, readMessage } from './gatewayPage';

const form = { actionUrl: 'https://bank.example/pay', content: { note: 'a & b', 'id (1)': 7 } };
test.each([
  [{ webUrl: form }, { address: form.actionUrl, form: 'note=a%20%26%20b&id%20(1)=7' }],
  [{ webUrl: 'https://wallet.example/back' }, { address: 'https://wallet.example/back' }],
  [{ webUrl: {} }, undefined],
  [{}, undefined],
])('with the response %j, the request for the payment page is %j', (page, request) =>
  expect(pageRequest(page)).toEqual(request),
);

test.each([
  ['{"success":true}', 'paid'],
  ['{"success":false}', 'failed'],
  ['{"success":"true"}', undefined],
  ['{"height":640}', undefined],
  ['false', undefined],
  ['null', undefined],
  ['Thank you', undefined],
  ['', undefined],
  ['<html></html>', undefined],
])('the outcome in the page message %p is %p', (text, outcome) => expect(readMessage(text)).toBe(outcome));

test("the gateway's last pages are recognised by their address", () => {
  expect(isLastGatewayPage('https://x.example/redirect/complete?id=1')).toBe(true);
  expect(isLastGatewayPage('https://x.example/v1/transactionStatus')).toBe(true);
  expect(isLastGatewayPage('https://x.example/redirect/start')).toBe(false);
});
