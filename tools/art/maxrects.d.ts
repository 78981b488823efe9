/** The package's main file cannot be imported by Node.js; this one can. */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
