import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { AppFastImage } from './AppFastImage';

const loader = () => <Text>loading</Text>;

it.each([
  ['a missing picture keeps the loader in its place', {}, true],
  ['unless neither loader nor error is wanted', { hideLoaderAndHideErrorView: true }, false],
])('%s', (_, props, hasLoader) => {
  const { container } = render(
    <AppFastImage source={{ uri: '' }} loader={loader} {...props}>
      <Text>New</Text>
    </AppFastImage>,
  );
  expect(container.querySelector('img')).toBeNull();
  expect(screen.getByText('New')).toBeTruthy();
  expect(screen.queryByText('loading') !== null).toBe(hasLoader);
});
