// @ts-check
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const { BROTLI_PARAM_LGWIN, BROTLI_PARAM_QUALITY } = constants;
/** The largest window, since the tables say much again. One step more would take twenty times as long. */
const params = { [BROTLI_PARAM_LGWIN]: 24, [BROTLI_PARAM_QUALITY]: 9 };

/**
 * A file as it goes over the line, by the endings that the server knows. Without HTTPS browsers take only the second.
 * @param {string | Uint8Array} bytes
 * @returns {Promise<readonly (readonly [ending: string, packed: Uint8Array])[]>}
 */
export const compress = async bytes => [
  ['br', await promisify(brotliCompress)(bytes, { params })],
  ['gz', await promisify(gzip)(bytes, { level: 9 })],
];
