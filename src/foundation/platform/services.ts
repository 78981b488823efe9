/*
 * Talks to the outside services over HTTP: the update document, the login service, the place
 * lookup, tracking and error reports. Answers that carry data go through readRecord and are then
 * read field by field into plain values, so a malformed one ends as a failure or a default instead
 * of an exception. The update document has to come first, because the addresses of the login,
 * place and error services stand in it; its own address and that of tracking come from the start
 * parameters.
 */
import { host } from '../../engine/stage';
import type { BUILD_TYPE, TUMO_TRACKID } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { above } from '../above';
import { lockWait, unlockWait } from '../flow';
import { HEADER_TYPE, HttpClient } from '../HttpClient';
import { base64Decode, base64Encode, stringFormat } from '../helpers/text';
import { settings } from '../settings';
import { sdkPlatTable, URL_TUMOTRACK, URL_UPDATE } from './params';
import { type ServerInfo, type ServerItem, type ServerRole, userInfo } from './serverList';
import { getLoginCmdUrl, getLoginPageSize, getSdkId, setUpdateData, type UpdateData, updateData } from './updateDocument';

type Fields = Readonly<Record<string, unknown>>;

/** Whatever came, as a record: outside services send what they like. */
const readRecord = (text: string | undefined): Fields | undefined => {
  // JSON.parse throws on broken text and also on the empty text that stands in for a missing
  // answer. Both give undefined, as do null, lists and bare values, so callers have one case of
  // failure to test.
  try {
    const value: unknown = JSON.parse(text ?? '');
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? { ...value } : undefined;
  } catch {
    return undefined;
  }
};

/**
 * Anything but a list counts as an empty one, and entries that are null or bare values drop out,
 * so readers may access fields without a check.
 */
const records = (value: unknown): readonly Fields[] =>
  Array.isArray(value) ? value.filter(entry => typeof entry === 'object' && entry !== null) : [];
/**
 * Booleans, objects and null become '' rather than words like 'null' on the screen.
 */
const text = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
/**
 * Digits in a text count ('3' gives 3); what is no number gives 0. An answer without an errorcode
 * therefore passes as a success.
 */
const number = (value: unknown): number => Number(value) || 0;

/** Fetches the document that names everything else. */
export const requestUpdateServerData = (callback: (done: boolean, failure?: string) => void): void =>
  HttpClient.once((answer, failure) => {
    if (answer === undefined) {
      callback(false, failure);
      return;
    }
    const document: UpdateData | undefined = readRecord(answer);
    // Without a build entry there would be no login address to go on with, so such a document is
    // refused and the old one stays.
    if (!document || records(document.selectBins).length === 0) {
      callback(false, 'json decode error');
      return;
    }
    // Stored before the callback, which may read the new addresses at once.
    setUpdateData(document);
    callback(true);
  }, URL_UPDATE);

type Heard = Parameters<typeof requestUpdateServerData>[0];
/**
 * isDone is absent while the request is under way; heard is whoever came for the answer before it
 * arrived.
 */
let early: { isDone?: boolean; heard?: Heard } | undefined;

/** Asks for it while the logo is still to be seen: over a phone's line an answer takes its time. */
export const requestUpdateEarly = (): void => {
  // The answer is written to this object and not to early, which may by then be cleared or belong
  // to a newer request. So an old answer can't settle a new request, and a waiting callback is
  // still found.
  const own: NonNullable<typeof early> = {};
  early = own;
  requestUpdateServerData((isDone, failure) => {
    own.isDone = isDone;
    own.heard?.(isDone, failure);
  });
};

/** What was asked early, or asks now: also when there was no good answer. */
export const takeUpdateServerData = (callback: Heard): void => {
  // An early request is used once: it is cleared here, and the next call asks afresh. If it
  // failed, it is asked again; if it succeeded, the callback runs at once; if it is still open,
  // the callback waits for it and hears a failure too.
  const asked = early;
  early = undefined;
  if (!asked || asked.isDone === false) requestUpdateServerData(callback);
  else if (asked.isDone) callback(true);
  else asked.heard = callback;
};

/** The notice on the age from which one may play. */
export const getUpdateCfg = (callback: (document: { readonly agreement?: string } | undefined, failure?: string) => void): void =>
  HttpClient.once((answer, failure) => {
    // A failed request and an unreadable text both give undefined here; the raw answer tells them
    // apart below.
    const document = readRecord(answer);
    if (document) callback({ agreement: text(document.agreement) });
    else callback(undefined, answer === undefined ? failure : 'json decode error');
  }, updateData.copyrightUrl ?? '');

type Form = Readonly<Record<string, string | number | undefined>>;

/**
 * Undefined fields are left out, but 0 and '' are sent: { a: 0, b: undefined, c: '' } gives
 * a=0&c=.
 */
const pairs = (record: Form, write: (value: string | number) => string): string =>
  Object.entries(record)
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${write(value)}`))
    .join('&');

/** Name and value of each field, as they are. */
export const getSendParamsEx = (record: Form): string => pairs(record, String);

/** The form that the login service wants, with the mark of this client. No value can change another field. */
export const getSendParams = (record: Form): string => pairs({ ...record, sign: settings.loginSign }, encodeURIComponent);

/**
 * No answer and an unreadable one both reach done as undefined; a refusal arrives as a record with
 * its errorcode.
 */
const askLoginService = (command: string, fields: Readonly<Record<string, string>>, done: (answer: Fields | undefined) => void): void =>
  HttpClient.once(answer => done(readRecord(answer)), getLoginCmdUrl(command), {
    headerType: HEADER_TYPE.www,
    body: getSendParams(fields),
  });

/**
 * Ids become numbers because the lookup by server id compares strictly. A missing mergeId becomes
 * 0, which means not merged.
 */
const readServer = (entry: Fields): ServerItem => ({
  serverId: number(entry.serverId),
  name: text(entry.name),
  url: text(entry.url),
  status: number(entry.status) as ServerItem['status'],
  desc: text(entry.desc),
  openTime: text(entry.openTime),
  mergeId: number(entry.mergeId),
});
const readRole = (entry: Fields): ServerRole => ({
  serverId: number(entry.serverId),
  lastTime: number(entry.lastTime),
  name: text(entry.name),
});

/** Reads the server list page by page; the newest servers, which come last, stand first in it. */
export const doGetLoginGameServerIter = (
  callback: (info: ServerInfo | undefined, errmsg: string, isRefused?: boolean) => void,
  pageNo = 1,
  joined?: ServerInfo,
): void =>
  askLoginService(
    'getLoginGameServer',
    {
      platform: getSdkId(),
      userId: userInfo?.userId ?? '',
      password: userInfo?.userPass ?? '',
      pageNo: String(pageNo),
      pageSize: getLoginPageSize(),
    },
    answer => {
      // Looked at before the content, since a refusal may bring none. The third argument lets the
      // caller tell a refusal from a failed connection.
      if (answer && number(answer.errorcode) !== 0) {
        callback(undefined, text(answer.msg) || 'unknow', true);
        return;
      }
      // The content is itself JSON text within the answer; sent as an object it would be read as
      // '' and count as a failure.
      const page = answer && readRecord(text(answer.data));
      if (!page) {
        callback(undefined, StrVal.PLATFORM.STR101);
        return;
      }
      const received = records(page.servers).map(readServer);
      // Total, roles, token and recommendation are taken from the first page; later pages only add
      // servers.
      const first: ServerInfo = joined ?? {
        servers: [],
        total: number(page.total),
        players: records(page.players).map(readRole),
        token: text(page.token),
        recommendId: number(page.recommendId),
      };
      const info: ServerInfo = { ...first, servers: [...first.servers, ...received] };
      // An answer without a total is taken as the whole list, in the order it came. Otherwise
      // pages are asked until the total is reached: with 5 servers in pages of 2 the list grows to
      // 2, 4 and 5. An empty page ends it too, or a total that is too high would be asked for
      // without end. Only the finished list is turned round, because pages are joined in the order
      // they arrive.
      if (page.total === undefined) callback(info, '');
      else if (received.length === 0 || info.servers.length >= info.total) callback({ ...info, servers: [...info.servers].reverse() }, '');
      else doGetLoginGameServerIter(callback, pageNo + 1, info);
    },
  );

/** The announcement, if there is one. */
export const onAnnouncement = (callback: (announcement?: string) => void): void => {
  lockWait();
  askLoginService('getAnnounment', { platform: getSdkId() }, answer => {
    // Unlocked before the answer is looked at, so a refusal or failure frees the screen as well.
    unlockWait();
    const encoded = answer && number(answer.errorcode) === 0 ? text(readRecord(text(answer.data))?.announcement) : '';
    callback(encoded ? decode(encoded) : undefined);
  });
};

const decode = (encoded: string): string | undefined => {
  // Decoding can throw on damaged text; the announcement then counts as absent.
  try {
    return base64Decode(encoded);
  } catch {
    return undefined;
  }
};

/** Where a player is, by the address that the game server saw. */
export const getIPAddress = (callback: (place?: string) => void, ip: string): void => {
  // Without an address of the service the caller still gets its answer, at once and empty.
  if (!updateData.ipAddressUrl) {
    callback();
    return;
  }
  HttpClient.once(
    answer => {
      const place = readRecord(answer);
      const inner = typeof place?.data === 'object' && place.data !== null && 'address' in place.data ? place.data.address : undefined;
      // Three shapes of answer are tried in turn: a field pro, the second word of data.address,
      // the third word of address. From an address 'a b c' comes 'c'; with too few words the place
      // stays undefined.
      callback(text(place?.pro) || text(inner).split(' ')[1] || text(place?.address).split(' ')[2] || undefined);
    },
    stringFormat(updateData.ipAddressUrl, [ip]),
  );
};

/** Tells the tracking service how far the start has come. */
export const postSdkPointData = (trackId: TUMO_TRACKID, props: Fields = {}, url = URL_TUMOTRACK): void => {
  // Points reported before the platform table is known are dropped, not kept for later.
  if (!url || !sdkPlatTable) return;
  const now = new Date(host.now());
  // Months count from 0, hence the 1. Parts are not padded: five past nine reads 9:5:0.
  const day = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-');
  // Time and account are written into the shared table itself; the stored text sdkPlatInfo does
  // not follow.
  sdkPlatTable.time = `${day} ${[now.getHours(), now.getMinutes(), now.getSeconds()].join(':')}`;
  if (userInfo) sdkPlatTable.accountid = userInfo.userId;
  const form = { TrackId: trackId, PublicProperties: JSON.stringify(sdkPlatTable), TrackProperties: JSON.stringify(props) };
  HttpClient.once(() => {}, url, { headerType: HEADER_TYPE.formdata, body: form });
};

export const postException = (type: BUILD_TYPE, errorText: string): void => {
  if (!updateData.exceptionUrl) return;
  // The error stands last, so no field of the user info can replace it; one named type would
  // replace the type.
  const report = { type, ...above.getExceptionUserInfo(), error: errorText };
  const body = {
    token: settings.exceptionToken,
    option: 'bugreport',
    filePath: base64Encode('wxgame'),
    filePrefix: base64Encode('jserror'),
    fileData: base64Encode(JSON.stringify(report)),
  };
  // The outcome is only logged: reporting a failed report could go round in circles.
  HttpClient.once((answer, failure) => console.log('exception report:', answer ?? failure), updateData.exceptionUrl, {
    headerType: HEADER_TYPE.json,
    body,
  });
};
