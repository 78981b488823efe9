/** The views of this folder, each exported by its name. */
export {};
