import type { ComponentProps } from 'react';
import { TextField } from '@/ui/forms/TextField';

export const EnquiryInputRow = (props: ComponentProps<typeof TextField>) => (
  <TextField autoCorrect={false} autoCapitalize="sentences" returnKeyType="done" {...props} />
);
