const { getSentryExpoConfig } = require('@sentry/react-native/metro');

const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });

// Runs each module when it is first used, so that the app starts faster.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The bundler writes the settings into the code, so cached code can only be reused with the same settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.toSorted());

// Without this, phones in development would load a separate bundle for each screen, each with all the shared code.
const { rewriteRequestUrl } = config.server;
config.server.rewriteRequestUrl = (url) =>
  rewriteRequestUrl(/platform=(android|ios)/.test(url) ? url.replace('lazy=true', 'lazy=false') : url);

// `npm run bench` uses this to build other apps for comparison, such as an empty one.
if (process.env.APP_ENTRY) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './src/app/entry' ? process.env.APP_ENTRY : name, platform);
}

module.exports = config;
