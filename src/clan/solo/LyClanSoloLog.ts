/*
 * Shows two lists of runs, those the player may challenge and those he may answer, and starts a
 * run from either. Each list has its own request, and one shared drawing function fills it when
 * the answer comes. The way a list stands for goes along from there through #show to #challenge,
 * where the server is told it together with the record. Once the challenge is answered, this view
 * closes and LyClanSoloMain opens.
 */
import type { ClanSoloRecord } from '#generated/messages';
import { confirm } from '../../foundation/flow';
import { stringFormat, TimeToStr } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import { escapeMarkup } from '../../kit/markup';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { setPaleColor } from '../../shared/ui/colours';
import { showHead } from '../../shared/ui/heads';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyClanSoloLog.ui';
import { contest, texts } from './solo';

/**
 * Taken from list_playerLog but used for both lists, which works because the layout builds both
 * cells with the same helper.
 */
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_playerLog']['cell']['parts']>;

/** Where a run comes from, as the server knows it. */
const ways = { challenge: 1, counter: 2 } as const;
type Way = (typeof ways)[keyof typeof ways];

const colours = { rival: 0x44961f, attacker: 0xd82a21 } as const;

/** Whose clan the player may challenge: who has made a name for himself, and who has beaten the player's own people. */
export class LyClanSoloLog extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    // The first load and the load after a lost connection are the same two requests.
    this.onViewReconnect();
  }
  override onViewReconnect(): boolean {
    const { list_playerLog, list_clanLog, group_isPlayerLog, group_isClanLog } = this.parts.main.parts;
    // Called with a list, its empty notice and a way, it returns the handler for the answer. The
    // two answers therefore do not depend on each other and may come in either order.
    const draw =
      (list: typeof list_playerLog, nobody: { visible: boolean }, way: Way) =>
      ({ recordList }: { readonly recordList: readonly ClanSoloRecord[] }) => {
        list.virtual = true;
        list.itemRenderer = (index, row) => {
          const record = recordList[index];
          if (record) this.#show(row, record, way);
        };
        list.numItems = recordList.length;
        // The notice starts hidden in the layout, so it does not show up while the answer is still
        // on its way.
        nobody.visible = !recordList.length;
      };
    this.ask('getClanSoloChallengeList', {}, draw(list_playerLog, group_isPlayerLog, ways.challenge));
    this.ask('getClanSoloCounterList', {}, draw(list_clanLog, group_isClanLog, ways.counter));
    return true;
  }

  #show({ parts }: Row, record: ClanSoloRecord, way: Way): void {
    const { playerInfo, playerClanInfo, playerClanId, targetClanInfo, winCount, preLossScore, createTime } = record;
    const isCounter = way === ways.counter;
    showHead(parts.group_head, playerInfo);
    setTitleIconByTitleId(parts.loader_phase, playerInfo.phase, playerInfo.title);
    parts.label_playerName.text = playerInfo.name ?? '';
    parts.label_clanName.text = playerClanInfo.name;
    setPaleColor(parts.label_clanName, isCounter ? colours.attacker : colours.rival);
    // The label reads markup, so the clan name is escaped: a bracket in it is then shown as a
    // character and not taken for a tag. The first form holds nothing but counts.
    parts.label_dec.text = isCounter
      ? stringFormat(texts.STR66, [winCount, preLossScore])
      : stringFormat(texts.STR76, [escapeMarkup(targetClanInfo?.name ?? ''), winCount]);
    // Keeps what follows the first space, the time without the day. A text without a space gives
    // an empty label.
    parts.label_createTime.text = TimeToStr(createTime).split(' ')[1] ?? '';
    parts.btn_battle.title = isCounter ? texts.STR64 : texts.STR65;
    // A counter can always be started. In the other list a record of the player's own clan keeps
    // its row but loses the button.
    parts.btn_battle.visible = isCounter || playerClanId !== contest()?.myselfClanInfo?.clanId;
    const question = stringFormat(texts.STR104, ['ui://CCommon/Props_challengeletter', escapeMarkup(playerClanInfo.name)]);
    parts.btn_battle.setClick(() => confirm(question, () => this.#challenge(record.id, way)));
  }

  #challenge(recordId: number, from: Way): void {
    // The view closes in the answer and not on the click, so a challenge that gets no answer
    // leaves the lists open.
    this.ask('clanSoloChallenge', { recordId, from }, () => {
      this.close();
      open('LyClanSoloMain');
    });
  }
}
