const { join } = require('node:path');
const { IOSConfig, withAppDelegate, withXcodeProject } = require('expo/config-plugins');
const insertCode = require('./insertCode');
const writeLicences = require('./licences');

const START = '    let delegate = ReactNativeDelegate()\n';

/** Otherwise iPhones would store the service's answers on the disk, where they outlive the session. */
const WITHOUT_CACHE = `    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let config = URLSessionConfiguration.default
      config.httpCookieAcceptPolicy = .always
      config.urlCache = nil
      return config
    }
`;

const withLicences = (config) =>
  withXcodeProject(config, (phone) => {
    const { platformProjectRoot, projectName } = phone.modRequest;
    writeLicences(join(platformProjectRoot, projectName));
    IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/licences.txt`,
      groupName: projectName,
      isBuildFile: true,
      project: phone.modResults,
    });
    return phone;
  });

/** Settings for iPhones that app.json does not support. */
module.exports = (config) =>
  withAppDelegate(withLicences(config), (phone) => {
    insertCode(phone.modResults, WITHOUT_CACHE, START);
    return phone;
  });
