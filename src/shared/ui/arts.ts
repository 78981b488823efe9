import { stringFormat } from '../../foundation/helpers/text';
import type { artCell, artSlot } from '../../kit/common/arts.ui';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader } from '../../kit/GLoader';
import type { PartsOf } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { getTheurgyIconUrl } from './cells';

type Id = string | number;

interface Art {
  readonly name: string;
  readonly icon: string;
  readonly quality: string;
}

const plate = (part: string, quality: Id): string => `ui://LyTheurgy/frame_${part}${quality}`;

/** Shows a secret art; its level or phase only where `grade` tells it. */
export const showArt = ({ parts }: GComponent<PartsOf<typeof artCell>>, art: Art, grade = ''): void => {
  parts.loader_dikuang.url = plate('name', art.quality);
  parts.loader_qua.url = plate('kuang', art.quality);
  parts.loader_grade.url = plate('dj', art.quality);
  parts.loader_icon.url = getTheurgyIconUrl(art, true);
  parts.label_name.text = art.name;
  parts.label_grade.text = grade;
  parts.group_grade.visible = grade !== '';
};

/** Edges of texts on an art, by its quality from 1: of its type, and of its name where it is worn. */
const typeEdges = [0x598b27, 0x2f789f, 0x6a388a, 0xb2572f];
const wornEdges = [0x476f2e, 0x33588b, 0x623da5, 0xac7a10];

/** Adds to an art what type it is. */
export const showArtType = ({ parts }: GComponent<PartsOf<typeof artCell>>, type: Id, quality: string): void => {
  parts.group_type.visible = true;
  parts.loader_type.url = plate('typeDi', quality);
  parts.label_type.text = StrVal.LYTHEURGYNMAE3[Number(type) - 1] ?? '';
  parts.label_type.strokeColor = typeEdges[Number(quality) - 1] ?? null;
};

interface WornArt {
  readonly cfgId: Id;
  readonly level: number;
  /** Left out where seals don't matter. */
  readonly seal?: readonly number[];
}

/** Shows a place for worn arts, from 0, with the art that is worn there, if there is one. */
export const showArtSlot = ({ parts }: GComponent<PartsOf<typeof artSlot>>, place: number, worn?: WornArt): void => {
  const art = worn && LocaleData.getTheurgyById(worn.cfgId);
  parts.part.selectedIndex = place;
  parts.label_partName.text = StrVal.LYTHEURGYNMAE2[place] ?? '';
  parts.loader_part.url = plate('yuan', art?.quality ?? 1);
  parts.loader_part.grayed = !art;
  parts.all.visible = art !== undefined;
  if (!art) return;
  parts.loader_icon.url = getTheurgyIconUrl(art, false);
  parts.label_name.text = art.name;
  parts.label_name.strokeColor = wornEdges[Number(art.quality) - 1] ?? null;
  parts.loaer_stage.url = plate('grade', art.quality);
  parts.loader_qua.url = plate('mj', art.quality);
  parts.label_stage.text = worn.level;
  const { seal1Level, seal2Level } = LocaleData.getTheurgyRoot();
  showSealMark(parts.loader_seal2, worn.seal, 0, worn.level >= Number(seal1Level));
  showSealMark(parts.loader_seal1, worn.seal, 1, worn.level >= Number(seal2Level));
};

/** A dot in the colour of the seal, or an empty one as soon as a seal could be there. */
const showSealMark = (mark: GLoader, seals: readonly number[] | undefined, place: number, isOpen: boolean): void => {
  const id = seals?.[place];
  mark.visible = seals !== undefined && (isOpen || id !== undefined);
  mark.url = `ui://LyTheurgy/icon_seal${LocaleData.getTheurgSealByItemId(id)?.quality ?? 0}`;
};

const phaseTexts = ['', StrVal.LYTHEURGY.STR7, StrVal.LYTHEURGY.STR8, StrVal.LYTHEURGY.STR9, StrVal.LYTHEURGY.STR10];

/** The phase of an art, and when an art of its type works. */
export const artPhaseText = (type: Id | undefined, phase: number): string => stringFormat(phaseTexts[Number(type)] ?? '', [phase]);

/** What an art does in a phase. */
export const artSkill = (cfgId: Id, phase: number) =>
  LocaleData.getSkillProto(LocaleData.getTheurgyById(cfgId)?.phaseSkillId.split(',')[phase - 1]);
