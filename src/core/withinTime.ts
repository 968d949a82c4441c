/** Resolves to undefined if the work takes longer. It goes on all the same. */
export function withinTime<Data>(work: Promise<Data>, milliseconds: number): Promise<Data | undefined> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
