type Content = Readonly<Record<string, unknown>>;

/** Calls `put` with each field that a record has, in the order of the fields. */
export type Walk<F> = (record: Content, put: (field: F, value: unknown) => void) => void;
export type Store = (record: Record<string, unknown>, value: unknown) => void;

/** Makes records of one type and writes their fields. */
export interface Builder {
  readonly create: () => Record<string, unknown>;
  /** One for each field, in their order. */
  readonly stores: readonly Store[];
}

const identifier = /^[A-Za-z_]\w*$/;

/**
 * Code that names its fields outright is three times as fast as code that gets the names as values. Some pages and hosts forbid
 * code made at run time, though; there the plain way serves.
 */
const make = (parameters: readonly string[], body: string, names: readonly string[]): unknown => {
  if (!names.every(name => identifier.test(name))) return null;
  try {
    return new Function(...parameters, body);
  } catch {
    return null;
  }
};

const isWalkMaker = <F>(made: unknown): made is (fields: readonly F[]) => Walk<F> => typeof made === 'function';
const isBuilderMaker = (made: unknown): made is () => Builder => typeof made === 'function';

export const walkOver = <F extends { readonly name: string }>(fields: readonly F[]): Walk<F> => {
  const names = fields.map(({ name }) => name);
  const steps = names.map((name, index) => `if((v=r.${name})!=null)put(f${index},v);`);
  const made = make(['fields'], `const [${names.map((_, index) => `f${index}`)}]=fields;return(r,put)=>{let v;${steps.join('')}}`, names);
  if (isWalkMaker<F>(made)) return made(fields);
  return (record, put) => {
    for (const field of fields) {
      const value = record[field.name];
      if (value !== undefined && value !== null) put(field, value);
    }
  };
};

export const builderOf = (names: readonly string[]): Builder => {
  // The engine counts the fields that a constructor names, and leaves room for them in each record.
  const room = names.map(name => `this.${name}=0;`).join('');
  const stores = names.map(name => `(r,v)=>{r.${name}=v}`);
  const body = `function R(){if(0){${room}}}R.prototype=Object.prototype;return{create:()=>new R(),stores:[${stores}]}`;
  const made = make([], body, names);
  if (isBuilderMaker(made)) return made();
  return {
    create: () => ({}),
    stores: names.map(name => (record, value) => {
      record[name] = value;
    }),
  };
};
