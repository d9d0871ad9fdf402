import { dispatchAPIResponse } from './dispatchAPIResponse';

const held = [{ language_id: 1, language: 'en', language_label: 'English' }];
const found = [{ language_id: 2, language: 'gu', language_label: 'Gujarati' }];

test.each([
  ['the requested field of the response', { success: true, data: { languages: found } }, false, found],
  ['the first entry of a list if one entry is wanted', { success: true, data: { languages: found } }, true, found[0]],
  ['`undefined` if one entry of an empty list is wanted', { success: true, data: { languages: [] } }, true, undefined],
  ['`undefined` if the response lacks the requested field', { success: true, data: {} }, false, undefined],
  ['the fallback if the request failed', { success: false }, false, held],
])("the action's payload is %s", (_, api_response, is_access_first_array_key_response, payload) => {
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
