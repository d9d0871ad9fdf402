import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useGoBack } from '@/shell/useGoBack';
import { TextField } from '@/ui/forms/TextField';
import { SearchSvg } from '@/ui/icons/icons';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { BusyCover } from '@/ui/loaders/BusyCover';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { FindNearestOutletLocation } from './FindNearestOutletLocation';
import type { StoreDirectory } from './useStoreDirectory';

interface StoreDirectoryFrameProps {
  title: string;
  directory: StoreDirectory;
  children: ReactNode;
}

/** The frame of all three screens of the store directory. */
export const StoreDirectoryFrame = ({ title, directory, children }: StoreDirectoryFrameProps) => {
  const goBack = useGoBack();
  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={title} onBack={goBack} />}
      cover={directory.isBusy && <BusyCover size="large" color={appColors.c000} />}
      isScrolling={false}
    >
      {children}
      <FindNearestOutletLocation
        isLocatingNearestOutlet={directory.isBusy}
        setIsLocatingNearestOutlet={directory.onLocatingChange}
      />
    </ScreenFrame>
  );
};

interface StoreSearchProps {
  search: string;
  onChange: (search: string) => void;
}

export const StoreSearch = ({ search, onChange }: StoreSearchProps) => (
  <TextField
    look="filled"
    placeholder="SEARCH STORE, AREA, CITY, PINCODE"
    placeholderTextColor="#8E8E93"
    returnKeyType="search"
    autoCorrect={false}
    value={search}
    onChangeText={onChange}
    left={<SearchSvg fill="#8E8E93" />}
    style={styles.search}
    inputStyle={styles.input}
  />
);

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginVertical: 16 },
  // Small enough for the long placeholder.
  input: { fontSize: Math.min(13, dimensions.fullWidth * 0.034) },
});
