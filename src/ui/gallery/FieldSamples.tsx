import { useState } from 'react';
import { TextField } from '@/ui/forms/TextField';
import { Toggle } from '@/ui/forms/Toggle';
import { SearchSvg } from '@/ui/icons/icons';

export const FieldSamples = () => {
  const [isChecked, setIsChecked] = useState(true);
  return (
    <>
      <TextField label="Name" defaultValue="Asha" />
      <TextField label="Email" placeholder="you@example.com" keyboardType="email-address" />
      <TextField label="Phone" defaultValue="98" error="A phone number has ten digits." keyboardType="phone-pad" />
      <TextField placeholder="Search for a dish" left={<SearchSvg />} />
      <TextField placeholder="Search for a dish" left={<SearchSvg />} look="filled" />
      <TextField label="Note to the kitchen" multiline />
      <Toggle label="Switch" isChecked={isChecked} onChange={setIsChecked} />
    </>
  );
};
