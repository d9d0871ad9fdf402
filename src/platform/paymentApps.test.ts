import { isPageAddress, paymentAppLink } from './paymentApps';

test.each([
  ['upi://pay?pa=a@bank&am=10', 'upi://pay?pa=a@bank&am=10'],
  ['gpay://upi/pay?pa=a', 'gpay://upi/pay?pa=a'],
  ['PhonePe://pay?pa=a', 'PhonePe://pay?pa=a'],
  ['intent://pay?pa=a#Intent;scheme=upi;package=com.phonepe.app;end', 'upi://pay?pa=a'],
  ['intent://pay?pa=a#Intent;action=android.intent.action.VIEW;scheme=paytmmp;end;', 'paytmmp://pay?pa=a'],
  ['intent://scan/#Intent;scheme=zxing;package=com.example.scanner;end', undefined],
  ['tel:+911234567890', undefined],
  ['market://details?id=com.phonepe.app', undefined],
  ['https://bank.example/pay?next=upi://pay?pa=a', undefined],
])('converting %s into a payment app link returns %s', (address, link) => {
  expect(paymentAppLink(address)).toBe(link);
  expect(isPageAddress(address)).toBe(address.startsWith('https:'));
});
