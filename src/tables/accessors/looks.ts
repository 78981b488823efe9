import type { Sections } from '#generated/tables';
import { findAll, type Key, single } from '../find';
import type { Reader } from '../reader';
import type { items } from './items';

/** What a figure shows, wherever it stands. */
export interface modelShowInfo {
  id: string;
  name: string;
  spine: string;
  skin: string;
  point: string;
  thumbnail: string;
  icon: string;
  icon_square: string;
  battleScale: string;
  normalSkill: string;
}

const NO_POINT = '0';
const PLAIN_SKIN = '1';
const nothing = (): modelShowInfo => ({
  id: '',
  name: '',
  spine: '',
  skin: '',
  point: NO_POINT,
  thumbnail: '',
  icon: '',
  icon_square: '',
  battleScale: '',
  normalSkill: '',
});

export const looks = ({ all, first, every, firstOrAll, root }: Reader, objects: ReturnType<typeof items>) => {
  const suits = all('Character.suit');
  const own = {
    getCharacterRoot: root('Character'),
    getCharacterItems: all('Character.character'),
    getCharacterItem: first('Character.character', 'id'),
    getCharSuitItem: first('Character.suit', 'id'),
    getCharacterSuitArr: every('Character.suit', 'group'),
    getModelItem: first('Character.model', 'id'),
    getCharActivityItem: first('Character.activity', 'id'),
    getCharActivityItemByGoodsId: first('Character.activity', 'levelUpItemId'),
    getCharacterActivity: all('Character.activity'),
    getCharAvatarItem: first('Character.avatar', 'id'),
    getCharacterAvatar: all('Character.avatar'),
    getCharacterAvatarBorder: all('Character.avatarBorder'),
    getCharacterChatBubble: all('Character.chatBubble'),
    getCharacterTitle: first('Character.title', 'id'),
    getCharacterTitleByType: every('Character.title', 'type'),
    getCharacterAttrById: firstOrAll('Character.attr', 'id'),
    getMountRoot: root('Mount'),
    getMountTypeItems: all('Mount.mounttype'),
    getMountTypeItem: first('Mount.mounttype', 'id'),
    getMountStageItem: first('Mount.mountlevel', 'mount_stage'),
    getMountClothesItems: all('Mount.mountclothes'),
    getMountClothesItem: first('Mount.mountclothes', 'id'),
  };

  /** The look of a suit group at the highest phase that was reached. */
  const getCharSuitItemByGP = (group: Key, phase: Key): Sections['Character.suit'] | undefined =>
    findAll(suits(), 'group', group).findLast(suit => Number(suit.phase) <= (Number(phase) || 1));

  /** A model that no table has gives an empty record: nothing to load, no icon. */
  const ofModel = (id: Key): modelShowInfo => {
    const model = own.getModelItem(id);
    if (!model) return nothing();
    const [spine = '', skin] = model.spine.split(',');
    return {
      id: '',
      name: model.name,
      spine,
      skin: skin || PLAIN_SKIN,
      point: model.point,
      thumbnail: model.thumbnail,
      icon: model.avatar2,
      icon_square: model.avatar,
      battleScale: model.battleScale,
      normalSkill: model.normalSkill,
    };
  };

  /** Gives a record that is built already back as it is. */
  const getModelShowInfo = (model: string | number | modelShowInfo): modelShowInfo => (typeof model === 'object' ? model : ofModel(model));

  /** Whom a head portrait shows, by the portrait's kind. */
  const portraits: Readonly<Record<string, (typeId: string, suitGroup: Key) => { readonly modelId: string } | undefined>> = {
    1: (phase, suitGroup) => getCharSuitItemByGP(suitGroup, phase),
    2: own.getCharActivityItem,
    3: objects.getEliteMonsterProto,
    4: id => single(objects.getPetProto(id)),
  };

  const getPortraitModel = (portrait: Sections['Character.avatar'] | undefined, character: Key): Sections['Character.model'] | undefined =>
    own.getModelItem(portrait && portraits[portrait.type]?.(portrait.typeId, own.getCharacterItem(character)?.suitGroup)?.modelId);

  /** How a player looks. The portrait lends its head icons only, and none when its figure is unknown. */
  const getCharShowResInfo = (character: Key, phase: Key, appearance?: Key, avatar?: Key): modelShowInfo => {
    const suitGroup = own.getCharacterItem(character)?.suitGroup;
    const look =
      Number(appearance) > 0
        ? (own.getCharActivityItem(appearance) ?? own.getCharSuitItem(appearance))
        : getCharSuitItemByGP(suitGroup, phase);
    const shown = ofModel(look?.modelId);
    const head = getPortraitModel(String(avatar ?? '').length > 1 ? own.getCharAvatarItem(avatar) : undefined, character);
    return head ? { ...shown, icon: head.avatar2, icon_square: head.avatar } : shown;
  };

  return {
    ...own,
    getCharSuitItemByGP,
    getModelShowInfo,
    /** Whom a head portrait shows; one of a phase shows the own character. */
    getPortraitModel,
    getCharShowResInfo,
    /** A mount's skin goes before its kind; undefined without a mount. */
    getMountShowResInfo: (mountType: Key, mountSkin: Key): modelShowInfo | undefined => {
      const mount =
        Number(mountSkin) > 0 ? own.getMountClothesItem(mountSkin) : Number(mountType) > 0 ? own.getMountTypeItem(mountType) : undefined;
      return mount && ofModel(mount.modelId);
    },
  };
};
