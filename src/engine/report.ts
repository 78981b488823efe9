let reporter = (error: unknown): void => console.error(error);

/** Says who is told of errors that nobody caught. */
export const setReporter = (report: (error: unknown) => void): void => {
  reporter = report;
};

/** Tells of an error that nobody caught; what it broke has been left behind already. */
export const report = (error: unknown): void => {
  try {
    reporter(error);
  } catch (second) {
    console.error(error, second);
  }
};

/** Calls something that must not take its neighbours down with it. */
export const guard = <A extends readonly unknown[]>(call: (...args: A) => void, ...args: A): void => {
  try {
    call(...args);
  } catch (error) {
    report(error);
  }
};
