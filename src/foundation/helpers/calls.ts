/** Answers with a call to be made `count` times, the last of which goes on to `done`. With nothing to wait for, that comes at once. */
export const after = (count: number, done: () => void): (() => void) => {
  let open = count;
  if (open === 0) done();
  return () => {
    if (--open === 0) done();
  };
};
