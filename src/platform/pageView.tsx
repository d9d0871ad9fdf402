import { StyleSheet } from 'react-native';
import WebView, { type WebViewProps } from 'react-native-webview';
import { openFromPage } from './openFromPage';
import type { PageViewProps } from './pageView.types';
import { system } from './system';

const sendAnswer = `(function () {
  var answer = document.getElementsByName('encResp')[0];
  if (answer) window.ReactNativeWebView.postMessage(answer.value);
})(); true;`;
const sendSource = `setTimeout(function () {
  window.ReactNativeWebView.postMessage(document.documentElement.outerHTML);
}, 1000); true;`;

const roaming: WebViewProps = {
  javaScriptEnabled: true,
  domStorageEnabled: true,
  cacheEnabled: true,
  scrollEnabled: true,
  automaticallyAdjustContentInsets: false,
  scalesPageToFit: false,
  injectedJavaScriptBeforeContentLoaded: sendAnswer,
  injectedJavaScript: sendSource,
};

/** Android sends a form with headers of its own, and complains of others. */
const formHeaders = system === 'ios' && {
  headers: {
    Accept: 'application/json',
    'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
  },
};

/** A page from the web inside the app. */
export const PageView = ({
  address,
  form,
  isRoaming = false,
  onMessage,
  onHttpError,
  onLoadError,
  onAddress,
}: PageViewProps) => (
  <WebView
    {...(isRoaming && roaming)}
    // Otherwise the web view itself hands what it can't show to the phone, whatever it is.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => openFromPage(url)}
    // Android would open a bank's new window where nobody sees it: this way it takes the place of the page.
    setSupportMultipleWindows={false}
    source={form === undefined ? { uri: address } : { uri: address, method: 'POST', ...formHeaders, body: form }}
    startInLoadingState
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    onHttpError={onHttpError}
    // On a slow phone Android tries to load the link of a payment app, too. Its own error page has replaced this one then.
    onError={onLoadError}
    // A phone that is short of memory ends the page while the guest pays in another app, and leaves a white view.
    onRenderProcessGone={onLoadError}
    onContentProcessDidTerminate={onLoadError}
    onNavigationStateChange={({ url }) => onAddress(url)}
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
