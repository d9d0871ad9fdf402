import { withoutSecrets } from './withoutSecrets';

test('crash reports contain no secrets', () => {
  const scope = new Map();
  const event = {
    event_id: 'a1',
    sdkProcessingMetadata: { scope },
    request: { url: 'https://api.example/login?otp=SECRET', headers: { a: 'SECRET' }, data: { number: 'SECRET' } },
    exception: { values: [{ type: 'Error', value: 'GET https://api.example/x?token=SECRET failed: Bearer SECRET' }] },
    breadcrumbs: [
      { category: 'xhr', data: { method: 'GET', url: '/v2/otp?code=SECRET&a=1', status_code: 200 } },
      { category: 'console', message: 'What now? It failed', data: { arguments: [{ card: 'SECRET' }] } },
    ],
    contexts: { trace: { trace_id: 't1', data: { 'http.query': '?otp=SECRET', 'http.request.method': 'GET' } } },
    extra: {
      validateAuthToken: { status: 401 },
      payment: { cvc: 123, otp: 'SECRET', hasToken: true, outletId: 5, config: { data: 'SECRET' } },
      failure: new Error('SECRET'),
    },
  };

  expect(withoutSecrets(event)).toEqual({
    event_id: 'a1',
    sdkProcessingMetadata: { scope },
    request: { url: 'https://api.example/login' },
    exception: { values: [{ type: 'Error', value: 'GET https://api.example/x failed: Bearer …' }] },
    breadcrumbs: [
      { category: 'xhr', data: { method: 'GET', url: '/v2/otp', status_code: 200 } },
      { category: 'console', message: 'What now? It failed', data: {} },
    ],
    contexts: { trace: { trace_id: 't1', data: { 'http.request.method': 'GET' } } },
    extra: { validateAuthToken: { status: 401 }, payment: { hasToken: true, outletId: 5 } },
  });
});
