import type { LocalisedText } from './common';

type Leaf = string | number | boolean | null | undefined | FormData;

/** `true` if a part of a record may have fields without a name. */
type IsOpen<Part> = unknown extends Part
  ? never // A value that the app passes on as another server has sent it.
  : Part extends Leaf
    ? never
    : Part extends readonly (infer Item)[]
      ? IsOpen<Item>
      : [keyof Part] extends [never]
        ? true
        : string extends keyof Part
          ? Part extends LocalisedText
            ? never
            : true
          : { [Field in keyof Part]-?: IsOpen<Part[Field]> }[keyof Part];

/**
 * The type of what is sent to a server. All its fields have a name: with `object`, `unknown` or an
 * index signature a misspelt field would compile, and the server would never get it.
 */
export type Closed<Fields> = unknown extends Fields
  ? Refusal
  : [IsOpen<Fields>] extends [never]
    ? Fields
    : Refusal;

/** The compiler shows it in its message. */
type Refusal = 'The type of what is sent must name all its fields';

type FieldOf<Wanted> = Wanted extends unknown ? keyof Wanted : never;

type ValueOf<Wanted, Name> = Wanted extends unknown
  ? Name extends keyof Wanted
    ? NonNullable<Wanted[Name]>
    : never
  : never;

/** The given fields, with the type `never` for each that isn't wanted. */
type Known<Wanted, Given> = unknown extends Wanted
  ? unknown
  : Given extends object
    ? {
        [Name in keyof Given]: string extends Name
          ? unknown // What another server has sent is passed on as a whole.
          : Name extends FieldOf<Wanted>
            ? Known<ValueOf<Wanted, Name>, Given[Name]>
            : never;
      }
    : unknown;

/**
 * The wanted fields and no others. TypeScript itself finds a misspelt name only where an object is
 * written, and not in a variable or a spread.
 */
export type Exact<Wanted, Given> = Given & Wanted & Known<Wanted, Given>;
