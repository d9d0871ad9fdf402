import { StyleSheet } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { handleWebViewUrl } from './handleWebViewUrl';
import { system } from './system';
import type { WebPageViewProps } from './webPageView.types';

/** Posts the gateway's response if the page already contains it, in a field named `encResp`. */
const postResponse = `(function () {
  var field = document.getElementsByName('encResp')[0];
  if (field) window.ReactNativeWebView.postMessage(field.value);
})(); true;`;
/** Posts the page's HTML one second after the page has loaded. The payment ignores it, because it isn't JSON. */
const postPageSource = `setTimeout(function () {
  window.ReactNativeWebView.postMessage(document.documentElement.outerHTML);
}, 1000); true;`;

const hdfcProps: WebViewProps = {
  javaScriptEnabled: true,
  domStorageEnabled: true,
  cacheEnabled: true,
  scrollEnabled: true,
  automaticallyAdjustContentInsets: false,
  scalesPageToFit: false,
  injectedJavaScriptBeforeContentLoaded: postResponse,
  injectedJavaScript: postPageSource,
};

/** Only for iOS, because Android sets its own headers for forms and warns about any others. */
const formHeaders = system === 'ios' && {
  headers: {
    Accept: 'application/json',
    'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
  },
};

export const WebPageView = ({
  address,
  form,
  isHdfcPayment = false,
  onMessage,
  onHttpError,
  onLoadError,
  onAddress,
}: WebPageViewProps) => (
  <WebView
    {...(isHdfcPayment && hdfcProps)}
    // With the default, the web view would open other apps for links without calling `handleWebViewUrl`.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => handleWebViewUrl(url)}
    // Makes a bank's new window replace the current page. Otherwise, Android would open the window invisibly.
    setSupportMultipleWindows={false}
    source={form === undefined ? { uri: address } : { uri: address, method: 'POST', ...formHeaders, body: form }}
    startInLoadingState
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    onHttpError={onHttpError}
    // On slow phones, Android may also load a payment app's link in this view, which replaces the page with an error.
    onError={onLoadError}
    // If the phone runs out of memory while the guest pays in another app, it stops the page and leaves a blank view.
    onRenderProcessGone={onLoadError}
    onContentProcessDidTerminate={onLoadError}
    onNavigationStateChange={({ url }) => onAddress(url)}
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
