declare module '*.png' {
  const source: import('react-native').ImageRequireSource;
  export default source;
}
declare module '*.gif' {
  const source: import('react-native').ImageRequireSource;
  export default source;
}
