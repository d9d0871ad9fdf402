const { getSentryExpoConfig } = require('@sentry/react-native/metro');

const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });

// The benchmark builds an empty app on the same libraries to compare with.
if (process.env.APP_ENTRY) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './src/app/entry' ? process.env.APP_ENTRY : name, platform);
}

module.exports = config;
