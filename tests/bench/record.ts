/*
 * Builds one large player record for the benches, starting from a role made by a test server and
 * laying long lists over it. Every entry is computed from its index, so the added lists are the
 * same on each call and their sizes are fixed by the counts given to `many`. The small makers for
 * equipment, player cards and clan members are shared between the lists, so the same index gives
 * the same piece or person wherever it appears.
 */
import type { PlayerFullInfo } from '#generated/messages';
import { makeRole } from '../../server/player/role';
import { startServer } from '../../server/testing';

const many = <T>(count: number, make: (index: number) => T): T[] => Array.from({ length: count }, (_, index) => make(index));

/** A player who has been at it for a year: a bag, a wardrobe, letters, chat, a clan of fifty. */
export const makeRecord = (): PlayerFullInfo => {
  const { server } = startServer();
  const role = makeRole(server, 1);
  // The slots repeat after twelve, so the twelve pieces in `battleEquips` fill slots 1 to 12 once
  // each. The attributes are 16 numbers in one text: for index 2 it begins 1462,1479,1496.
  const equip = (index: number) => ({
    eid: 100000 + index,
    cid: 100000001 + index,
    slot: (index % 12) + 1,
    quality: 5,
    level: index,
    attrs: many(16, place => index * 731 + place * 17).join(','),
  });
  const card = (index: number) => ({
    guid: `${100200300 + index}`,
    name: `少侠听雨${index}`,
    level: 100 + index,
    phase: 12,
    character: 1,
    appearance: 1003,
    avatar: 20003,
    title: 101,
    combatPower: `${987654321 + index}`,
  });
  // `playerId` follows the same rule as the `guid` of the card inside, so the two agree: index 5
  // gives 100200305 in both.
  const member = (index: number) => ({
    playerId: `${100200300 + index}`,
    playerInfo: card(index),
    role: 1,
    joinTime: 1717000000 + index,
    isOnline: index % 2 === 0,
    dailyPoint: 30,
    clanPoint: 12345,
    point: 900,
    glory: 80,
    rare: 7,
    merchantStatus: 0,
    bargainPrice: 0,
    dailyDuelBuffTime: 0,
    dailyDuelAvailableCount: 2,
    dailyDuelDamage: 0,
    dailyDuelMonsterReward: 0,
    dailyDuelRewardNum: 0,
    dailyActiveNode: 1,
    evolveHelpLevel: 0,
    evolveHelpCount: 0,
    evolveHelper: '',
    claimRechargeCount: 0,
  });
  // The role is spread first, so the lists below replace its own. The clan is spread once more,
  // which keeps its other fields and changes only the members.
  return {
    ...role,
    items: many(1200, index => ({ id: 500000 + index, protoId: 120001 + index, count: index * 37 })),
    forgeEquips: many(300, equip),
    battleEquips: many(12, equip),
    clan: { ...role.clan, clanMember: many(50, member) },
    activation: { sys: many(60, id => ({ id, take: 2, finish: 1 })) },
    mails: many(350, index => ({
      id: index,
      state: index % 3,
      createTime: 1717000000 + index * 3600,
      title: '江湖告示',
      content: '少侠近日钓技大涨，渡口众人皆称奇。特备薄礼，望笑纳。',
      senderName: '渡口老翁',
      attaches: '1,120001,30;2,5000',
    })),
    chatHistory: {
      world: many(500, index => ({
        channelType: 2,
        activityId: 0,
        senderInfo: card(index),
        content: '今日鱼汛，谁去寒江？',
        time: 1717000000 + index,
      })),
    },
    breakTask: many(100, id => ({ id: 40000 + id, state: 1, count: id })),
    playerEntityAttr: many(65, index => `${index * 123456}.5`),
    personalization: many(80, index => ({ type: 1 + (index % 11), cfgId: 1000 + index, value: '1', expire: 0 })),
  };
};
