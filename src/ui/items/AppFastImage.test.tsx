import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { AppFastImage } from './AppFastImage';

const loader = () => <Text>loading</Text>;

it.each([
  ['the loader is shown if there is no picture', {}, true],
  ['no loader is shown if loaders are turned off', { hideLoaderAndHideErrorView: true }, false],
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
