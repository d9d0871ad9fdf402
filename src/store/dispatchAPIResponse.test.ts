import { dispatchAPIResponse } from './dispatchAPIResponse';

const held = [{ language_id: 1, language: 'en', language_label: 'English' }];
const found = [{ language_id: 2, language: 'gu', language_label: 'Gujarati' }];

test.each([
  ['the wanted field', { success: true, data: { languages: found } }, false, found],
  ['its first entry', { success: true, data: { languages: found } }, true, found[0]],
  ['nothing of an empty list', { success: true, data: { languages: [] } }, true, undefined],
  ['nothing when the field is missing', { success: true, data: {} }, false, undefined],
  ['what was held after a failure', { success: false }, false, held],
])('passes on %s', (_, api_response, is_access_first_array_key_response, payload) => {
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
