import type { DispatchTeam, Pet } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { petPortrait, showPetStars } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { captainPercent, petRate } from '../../tables/outings';
import type { DispatchTeamData } from '../../vocabulary/dynamicActivities';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyBuddyChoose.ui';
import { type Outing, offerIn, petOf, qualityOf } from './outing';

interface Params {
  /** 0 looks for a captain, 1 for company. */
  readonly type: 0 | 1;
  readonly teamXml: DispatchTeamData;
  /** All teams, as they are under way now. */
  readonly temaData: readonly DispatchTeam[];
  readonly dynamicParam: Outing;
  /** The place in the team, from 1. */
  readonly posId: number;
}

/** Somebody to go along; as captain perhaps one whom the player has yet to find. */
interface Candidate {
  readonly protoId: number;
  readonly pet?: Pet;
  readonly isOut: boolean;
}

type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const texts = StrVal.LYBUDDYMASS;

/** Who goes along. */
export class LyBuddyChoose extends ViewLayer<typeof ui> {
  onViewCreate(params: Params): void {
    const { btn_back, c1, group_main } = this.parts;
    const { btn_close, label_title, label_des, list_item } = group_main.parts;
    const isCaptain = params.type === 0;
    const candidates = isCaptain ? captainsOf(params) : companyOf(params);
    c1.selectedIndex = params.type;
    label_title.text = isCaptain ? texts.STR15 : texts.STR16;
    label_des.text = hintOf(params);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    list_item.virtual = true;
    list_item.itemRenderer = (index, row) => {
      const candidate = candidates[index];
      if (candidate) this.#show(row, candidate, params);
    };
    setFguiGlistDelayNumItems(list_item, candidates.length);
    fitSheet(list_item);
  }

  /** Who was chosen may be under way, only the answer was lost. The team behind tells. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }

  #show(row: Row, { protoId, pet, isOut }: Candidate, { type, dynamicParam, teamXml, posId }: Params): void {
    const { loader_back, loader_icon, label_name, label_speed, group_noOwn, img_up } = row.parts;
    const { qualityAddData } = offerIn(dynamicParam);
    const quality = qualityOf(protoId);
    loader_back.url = `ui://CCommon/daojuku_${Number(quality) + 1}`;
    loader_icon.url = petPortrait(protoId);
    label_name.text = petOf(protoId)?.name ?? '';
    // Captains are known by name.
    label_name.visible = type === 0;
    label_speed.y = label_speed.restY - (type ? 22 : 0);
    label_speed.text = type
      ? stringFormat(texts.STR17, [petRate(qualityAddData, quality, pet?.devourLevel ?? 0)])
      : `+${captainPercent(qualityAddData, quality)}%`;
    showPetStars(row, pet?.devourLevel ?? 0);
    group_noOwn.visible = !pet;
    img_up.visible = isOut;
    row.setClick(
      pet &&
        (() =>
          this.ask(
            'animalFairylandTeamBattle',
            { activityId: dynamicParam.id, teamId: Number(teamXml.id), slotId: posId, petId: pet.id },
            () => this.close(),
          )),
    );
  }
}

/** What the present captain of the team adds, or what captains are good for. */
const hintOf = ({ teamXml, temaData, dynamicParam }: Params): string => {
  const { teamsInfo, qualityAddData } = offerIn(dynamicParam);
  const captain = temaData[teamsInfo.indexOf(teamXml)]?.slotsInfo[0]?.petProtoId;
  return captain ? stringFormat(texts.STR35, [captainPercent(qualityAddData, qualityOf(captain))]) : texts.STR34;
};

const pets = (): readonly Pet[] => GameServerData.getInstance().getPlayerFullInfo().petModuleInfo.pet;

const candidateOf = (pet: Pet, teams: readonly DispatchTeam[]): Candidate => ({
  protoId: pet.protoId,
  pet,
  isOut: teams.some(({ slotsInfo }) => slotsInfo.some(({ petId }) => petId === pet.id)),
});

/** Each team has its own captains. Those who are under way come first, those who are missing last. */
const captainsOf = ({ teamXml, temaData }: Params): readonly Candidate[] => {
  const rank = ({ pet, isOut }: Candidate) => (isOut ? 0 : pet ? 1 : 2);
  return teamXml.captainProtoIds
    .split(',')
    .flatMap((id): Candidate[] => {
      const own = pets().filter(({ protoId }) => protoId === Number(id));
      return own.length ? own.map(pet => candidateOf(pet, temaData)) : [{ protoId: Number(id), isOut: false }];
    })
    .sort((one, other) => rank(one) - rank(other));
};

/** Those who are under way come first, then the rare ones. */
const companyOf = ({ temaData }: Params): readonly Candidate[] =>
  pets()
    .map(pet => candidateOf(pet, temaData))
    .sort(
      (one, other) =>
        Number(other.isOut) - Number(one.isOut) ||
        Number(qualityOf(other.protoId)) - Number(qualityOf(one.protoId)) ||
        one.protoId - other.protoId,
    );
