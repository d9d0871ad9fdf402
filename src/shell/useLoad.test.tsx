import { renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setAppInternetStatus } from '@/store/setters/application';
import { store } from '@/store/store';
import { useLoad } from './useLoad';

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

test('a screen learns that its content is missing if loading it throws an error', async () => {
  store.dispatch(setAppInternetStatus(true));
  const { result } = renderHook(() => useLoad(() => Promise.reject(new Error('No list'))), { wrapper });
  await waitFor(() => expect(result.current).toMatchObject({ isLoading: false, isLost: true }));
});
