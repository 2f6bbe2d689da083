/** Marks a view for the recorded sessions: "fs-mask" hides what it shows. */
export function replayClass(fsClass: string | undefined): object {
  return fsClass ? { fsClass, dataSet: { fsClass } } : {};
}
