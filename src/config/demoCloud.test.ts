test.each([
  ['test', 'http://localhost:8400'],
  ['release', ''],
])('a %s build for phones looks for its terms at "%s"', (flavor, host) => {
  jest.isolateModules(() => {
    process.env['EXPO_PUBLIC_FLAVOR'] = flavor;
    const { OnlineDocUrls } = jest.requireActual('./documents');
    expect(OnlineDocUrls.STATEMENT.EN).toBe(host && `${host}/QUORVEL/smart-service_en.html`);
  });
});
