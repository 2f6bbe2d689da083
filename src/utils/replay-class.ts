/** Marks a view for the recorded sessions: "fs-mask" hides what it shows, "fs-unmask" lets it be seen. */
export function replayClass(fsClass: string | undefined): object {
  return fsClass ? { fsClass, dataSet: { fsClass } } : {};
}
