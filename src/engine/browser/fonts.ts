import { files } from './files';

const faces = new Map<string, FontFace>();

/**
 * Where the characters of the game's fonts lie. For others the phone's own fonts are asked, which show a box for what they don't have
 * either: these have been cut down, and would show nothing, as if a player had no name.
 */
const unicodeRange = 'U+20-451, U+2014-203B, U+2103-2312, U+2460-2642, U+3000-3129, U+3220-3229, U+4E00-9FA5, U+FE31-FFE5';

/** A name that ends in "_Bold" is the heavy cut of the font before it. One that comes again brings more letters. */
export const addFont = async (name: string, source: string | ArrayBuffer): Promise<void> => {
  const family = name.replace(/_Bold$/, '');
  const face = new FontFace(family, source, { weight: family === name ? 'normal' : 'bold', unicodeRange });
  document.fonts.add(await face.load());
  const before = faces.get(name);
  if (before) document.fonts.delete(before);
  faces.set(name, face);
  // Whoever drew with a substitute draws again.
  document.fonts.dispatchEvent(new Event('loadingdone'));
};

/** Milliseconds until a font that the line has kept back is asked for again. */
const pause = 5000;

/** Browsers unpack a font beside the game when they fetch it themselves. They try only once: what fails is fetched as all files are. */
export const registerFont = async (name: string, file: string): Promise<void> => {
  const address = await files.addressOf(file);
  const isThere =
    address !== undefined &&
    (await addFont(name, `url(${address})`).then(
      () => true,
      () => false,
    ));
  if (isThere) return;
  try {
    await addFont(name, (await files.read(file)).slice().buffer);
  } catch (error) {
    // The game goes on meanwhile, but not for a whole evening with gaps in its words.
    if (error instanceof TypeError) setTimeout(() => void registerFont(name, file).catch(() => {}), pause);
    throw error;
  }
};
