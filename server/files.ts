import { open } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { basename, extname, join } from 'node:path';
import { pipeline } from 'node:stream/promises';

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
  '.webmanifest': 'application/manifest+json',
};

/** The file below a folder that an address names, or nothing when it would lead out of the folder. */
const placeOf = (folder: string, path: string): string | null => {
  let name: string;
  try {
    name = decodeURIComponent(path);
  } catch {
    return null;
  }
  if (name.includes('\0') || name.split(/[\\/]/).includes('..')) return null;
  return join(folder, name.endsWith('/') ? `${name}index.html` : name);
};

/** These two name all others, whose names change with what they hold: a new release is found by whoever asks for them again. */
const isIndex = (file: string): boolean => /^index\.(html|json)$/.test(basename(file));
const forEver = 'public, max-age=31536000, immutable';

/** The build has compressed what gets smaller by it. The first that the browser unpacks is the smallest. */
const encodings = [
  ['br', 'br'],
  ['gzip', 'gz'],
] as const;
const openPacked = async (file: string, accepted: string) => {
  for (const [encoding, ending] of encodings) {
    const handle = new RegExp(`\\b${encoding}\\b`).test(accepted) && (await open(`${file}.${ending}`).catch(() => null));
    if (handle) return { handle, encoding };
  }
  return undefined;
};

const sendFile = async (file: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> => {
  const packed = await openPacked(file, String(request.headers['accept-encoding']));
  const handle = packed?.handle ?? (await open(file).catch(() => null));
  if (!handle) return false;
  try {
    const info = await handle.stat();
    if (!info.isFile()) return false;
    const tag = `"${info.size.toString(36)}-${info.mtimeMs.toString(36)}"`;
    const headers = {
      'Cache-Control': isIndex(file) ? 'no-cache' : forEver,
      ETag: tag,
      Vary: 'Accept-Encoding',
      'Content-Type': types[extname(file)] ?? 'application/octet-stream',
      ...(packed && { 'Content-Encoding': packed.encoding }),
    };
    if (request.headers['if-none-match'] === tag) response.writeHead(304, headers).end();
    else {
      response.writeHead(200, { ...headers, 'Content-Length': info.size });
      if (request.method === 'HEAD') response.end();
      // A piece at a time: many who ask and do not read would fill the memory. Who goes away in the middle needs no more.
      else await pipeline(handle.createReadStream(), response).catch(() => response.destroy());
    }
    return true;
  } finally {
    await handle.close();
  }
};

/** The built client, and below /assets/ what it loads. */
export const serveFile = async (path: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> => {
  const places = [placeOf('dist', path), path.startsWith('/assets/') ? placeOf('build/served', path.slice('/assets'.length)) : null];
  for (const place of places) if (place !== null && (await sendFile(place, request, response))) return true;
  return false;
};
