const { getSentryExpoConfig } = require('@sentry/react-native/metro');

const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });

// A module runs when it is first needed, and not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Settings are written into the code when it is translated: translations for other settings don't count.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.toSorted());

// A phone in development would fetch each screen ahead as a bundle of its own, with all that the screens share in each.
const { rewriteRequestUrl } = config.server;
config.server.rewriteRequestUrl = (url) =>
  rewriteRequestUrl(/platform=(android|ios)/.test(url) ? url.replace('lazy=true', 'lazy=false') : url);

// The benchmark builds an empty app on the same libraries to compare with.
if (process.env.APP_ENTRY) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './src/app/entry' ? process.env.APP_ENTRY : name, platform);
}

module.exports = config;
