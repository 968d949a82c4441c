const { withAppDelegate } = require('expo/config-plugins');
const insertCode = require('./insertCode');

const START = '    let delegate = ReactNativeDelegate()\n';

/** Otherwise iPhones would store the service's answers on the disk, where they outlive the session. */
const WITHOUT_CACHE = `    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let config = URLSessionConfiguration.default
      config.httpCookieAcceptPolicy = .always
      config.urlCache = nil
      return config
    }
`;

/** Settings for iPhones that app.json does not support. */
module.exports = (config) =>
  withAppDelegate(config, (phone) => {
    insertCode(phone.modResults, WITHOUT_CACHE, START);
    return phone;
  });
