import { dispatchAPIResponse } from './dispatchAPIResponse';

const held = [{ language_id: 1, language: 'en', language_label: 'English' }];
const found = [{ language_id: 2, language: 'gu', language_label: 'Gujarati' }];

test.each([
  ['the requested field of a response', { success: true, data: { languages: found } }, false, found],
  ['the first entry of a list', { success: true, data: { languages: found } }, true, found[0]],
  ['`undefined` for an empty list', { success: true, data: { languages: [] } }, true, undefined],
  ['`undefined` for a missing field', { success: true, data: {} }, false, undefined],
  ['the fallback after a failed request', { success: false }, false, held],
])('the payload is %s', (_, api_response, is_access_first_array_key_response, payload) => {
  const type = 'FETCH_LANGUAGE_LIST_COMPLETE';
  const action = dispatchAPIResponse({
    api_response,
    success_response_key: 'languages',
    success_action: type,
    failure_action: type,
    failure_response: held,
    is_access_first_array_key_response,
  });
  expect(action).toEqual({ type, payload });
});
