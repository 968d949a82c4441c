const esmPackages =
  '@?react-native|@?expo|@react-navigation|standard-nav|react-redux|@?redux|reselect|immer|lucide';

const project = (platform, files, rest) => ({
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: [`<rootDir>/src/**/${files}`, `<rootDir>/demo-cloud/**/${files}`, `<rootDir>/tools/${files}`],
  transformIgnorePatterns: [`/node_modules/(?!(${esmPackages}))`],
  moduleNameMapper: {
    '^(d3-[\\w-]+|internmap)$': '<rootDir>/node_modules/$1/dist/$1.js',
    '^lucide-react-native/icons/(.+)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  setupFiles: ['<rootDir>/tools/jest-setup.js'],
  ...rest,
});

module.exports = {
  testTimeout: 60_000,
  projects: [
    project('ios', '!(*.web).test.tsx', { setupFilesAfterEnv: ['<rootDir>/src/core/testing/waitLonger.ts'] }),
    project('web', '*.web.test.tsx'),
    project('node', '*.test.ts'),
  ],
};
