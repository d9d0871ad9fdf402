import { appLinks } from '@/platform/appLinks';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { splitAtEmail } from '../rules/splitAtEmail';

interface TextWithEmailProps extends AppTextProps {
  children: string;
}

/** A legal text with an email address that opens the phone's mail app. */
export const TextWithEmail = ({ children, ...rest }: TextWithEmailProps) => {
  const { before, address, after } = splitAtEmail(children);
  const write = () => appLinks.open(`mailto:${address}`).catch(() => {});
  return (
    <AppText {...rest}>
      {before}
      {address !== '' && (
        <AppText {...rest} color={appColors.c2874F0} onPress={write} style={{ textDecorationLine: 'underline' }}>
          {address}
        </AppText>
      )}
      {after}
    </AppText>
  );
};
