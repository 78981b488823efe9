/*
 * Fills the encyclopedia list of the garden, one row for each bond in the tables. The rows come
 * from LocaleData and the pets already met from the player's record; the renderers keep both from
 * the call that set them, so a newly met pet shows after the next call.
 */
import { stringFormat } from '../../foundation/helpers';
import { petPortrait } from '../../shared/ui/pets';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { type PetScreen, player, protoOf } from './pets';

/** Who belongs together, and what it brings to have met them all. */
export const showBonds = (screen: PetScreen): void => {
  const { list_encyclopedia } = screen.parts.group_pet.parts;
  const bonds = LocaleData.getEncyclopedia();
  // The ids split from a bond's text are strings, so the record becomes strings too; has() would
  // not match '12' with 12.
  const met = new Set(player().petModuleInfo.ownerPetRecord.map(String));
  list_encyclopedia.virtual = true;
  list_encyclopedia.itemRenderer = (index, { parts: { label_name, list_pet, list_attr } }) => {
    const bond = bonds[index];
    const friends = bond?.activation_required_pet_id.split(',') ?? [];
    const types = bond?.acquired_attribute_type.split(',') ?? [];
    const values = bond?.attribute_type_value_percent.split(',') ?? [];
    label_name.text = bond?.pictorial_name ?? '';
    list_pet.itemRenderer = (place, { parts: { title, img_icon } }) => {
      const id = friends[place] ?? '';
      title.text = met.has(id) ? (protoOf(id)?.name ?? '') : '???';
      img_icon.url = met.has(id) ? petPortrait(id) : `ui://LyPet/frame_xialvren${protoOf(id)?.quality}`;
    };
    list_pet.numItems = friends.length;
    list_attr.itemRenderer = (place, { parts: { label_attr } }) => {
      // Types count from 1 and names from 0: type '1' takes the first name.
      label_attr.text = stringFormat(StrVal.LYPET.STR109, [StrVal.EQUIPATTR_NAMES[Number(types[place]) - 1], values[place]]);
    };
    list_attr.numItems = values.length;
    list_attr.enabled = friends.every(id => met.has(id));
  };
  list_encyclopedia.numItems = bonds.length;
};
