/** Resolves to undefined if the work takes longer. It goes on all the same. */
export function withinTime<Data>(work: Promise<Data>, milliseconds: number): Promise<Data | undefined> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}

/** Returns a function that runs work one after another. Each waits for the former only so long: it may never end. */
export function createQueue(milliseconds: number) {
  let last: Promise<unknown> = Promise.resolve();
  return <Data>(work: () => Promise<Data>): Promise<Data> => {
    const turn = withinTime(last, milliseconds).then(work);
    last = turn.catch(() => {});
    return turn;
  };
}
