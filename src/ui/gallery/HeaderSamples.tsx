import { IntroLogoImage } from '@/ui/layout/IntroLogoImage';
import { LogoImage } from '@/ui/layout/LogoImage';
import { OutletView } from '@/ui/layout/OutletView';
import { Sample } from './Sample';

export const HeaderSamples = () => (
  <>
    <Sample name="Outlet">
      <OutletView outletCity="Ahmedabad" outletNameValue="Riverside" />
    </Sample>
    <Sample name="Outlet without a city">
      <OutletView outletNameValue="Riverside" />
    </Sample>
    <Sample name="Logo in headers, once the settings name one">
      <LogoImage />
    </Sample>
    <Sample name="Logo of the first screen">
      <IntroLogoImage />
    </Sample>
  </>
);
