const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The demo cloud, the tests and former builds live beside the app and are no part of it.
const beside = ['demo-cloud', 'e2e', 'dist', 'android', 'ios'].map((folder) => new RegExp(`^${__dirname}/${folder}/`));
config.resolver.blockList = [...beside, /\.test\.tsx?$/];
module.exports = config;
