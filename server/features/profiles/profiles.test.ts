/*
 * Checks that three replies to a stranger, the profile, the member list and the clan search, hold
 * back address, account and clan contact. One player founds the clan and sets its contact, and a
 * second one outside it does the asking.
 */
import { expect, test } from 'vitest';
import { enterWithThings } from '../../player/testing';
import { BarePlayer } from '../../testing';

test('strangers read neither from where somebody plays, nor by which account, nor how his clan reaches him', () => {
  const { server, clock, network, player, role, info } = enterWithThings();
  info.base.stone = 5000;
  const { clanInfo } = player.ask('createClan', { name: '江南渔社', flag: 1, notice: '', declaration: '', needApply: 1 }) ?? expect.fail();
  player.ask('clanEditInfo', { contact: 'jiangnan' });
  const stranger = new BarePlayer({ server, clock, network });
  stranger.enter('stranger');
  info.base.ip = '192.0.2.7';
  const read = [
    stranger.ask('queryPlayerInfo', { guid: info.base.guid })?.playerInformation,
    stranger.ask('getMembersByClan', { clanId: clanInfo?.guid ?? '' })?.members,
    stranger.ask('searchClanInfo', { keyword: '江南渔社' })?.clanList,
  ].map(reply => JSON.stringify(reply));
  for (const text of read) {
    // The name has to be there first, so that a refused or empty reply does not pass for a
    // discreet one.
    expect(text).toContain(info.base.name);
    for (const secret of [info.base.ip, role.account, 'jiangnan']) expect(text).not.toContain(secret);
  }
});
