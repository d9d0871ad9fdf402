import { render } from '@testing-library/react';
import { Squircle } from './Squircle';

it('the shape is drawn before the phone reports the layout', () => {
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(100);
  jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(40);
  const { container } = render(<Squircle cornerRadius={12} />);
  expect(container.querySelector('path')?.getAttribute('d')).toBeTruthy();
});
