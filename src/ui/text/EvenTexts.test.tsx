import { render } from '@testing-library/react';
import { useEffect } from 'react';
import { type EvenLook, EvenTexts } from './EvenTexts';
import type { Ruler } from './Ruler';

/** Each letter is as wide as the text size. */
const MockRuler: typeof Ruler = ({ texts, size = 0, onMeasure }) => {
  useEffect(() => onMeasure(size * Math.max(...texts.map(({ length }) => length))));
  return <></>;
};
jest.mock('./Ruler', () => ({ Ruler: (props: Parameters<typeof Ruler>[0]) => <MockRuler {...props} /> }));

test.each<[text: string, look: EvenLook]>([
  ['Pickup', { size: 16, numberOfLines: 1 }],
  ['Delivery', { size: 14, numberOfLines: 1 }],
  ['Home delivery', { size: 10, numberOfLines: 2 }],
  ['Eat at our restaurant', { size: 10, numberOfLines: 2 }],
  // A single word can't use a second line.
  ['Selbstabholung', { size: 8, numberOfLines: 1 }],
])('next to a short label, "%s" is shown with %o', (text, expected) => {
  let look: EvenLook | undefined;
  render(
    <EvenTexts texts={[text, 'To go']} size={16} maxWidth={120}>
      {(given) => {
        look = given;
        return null;
      }}
    </EvenTexts>,
  );
  expect(look).toEqual(expected);
});
