module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Node runs tests without a bundler, which is what resolves lazy screens in the app
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
